import { chromium } from 'playwright-core';
const browser = await chromium.launch({ executablePath: '/usr/bin/chromium', args: ['--no-sandbox'] });
const page = await browser.newPage({ viewport: { width: 720, height: 1280 } });
page.setDefaultTimeout(60000);
const errors = [];
page.on('console', (m) => m.type() === 'error' && errors.push(m.text().slice(0, 300)));
page.on('pageerror', (e) => errors.push(String(e)));
const js = (code) => page.evaluate(code);
const shot = async (name) => { await page.screenshot({ path: `/tmp/canyon/d-${name}.png` }); console.log(new Date().toISOString().slice(11, 19), name); };
const open = (v) => page.waitForFunction(`typeof UIMgr !== 'undefined' && ClassUtils.getClass('${v}') && UIMgr.isOpen('${v}') && !UIMgr.getView('${v}').isPlayAnimation`);
const mod = "ClassUtils.getClass('CanyonModule').Ins";
const tap = async (n, v) => {
  const mid = `(() => { const node = ${v ? `UIMgr.getView('${v}')?.root` : `(() => { let r = UIMgr.getLayer(0); while (r.parent) r = r.parent; return r; })()`}?.find('${n}'); if (!node?.activeInHierarchy || pointer.isDeaf(node)) return null; const { x, y, width, height } = node.worldRect(); return { x: 360 + x + width / 2, y: 640 - y - height / 2 }; })()`;
  const h = await page.waitForFunction(mid); await page.waitForTimeout(350); const p = await (await page.waitForFunction(mid)).jsonValue(); await page.mouse.click(p.x, p.y, { delay: 50 });
};
const gm = (cmd, args) => js(`ClassUtils.getClass('TestProxy')?.Ins.TestRequest?.({ cmd: '${cmd}', args: ${JSON.stringify(JSON.stringify(args))} })`);
export { page, js, shot, open, tap, gm, mod, errors, browser };
