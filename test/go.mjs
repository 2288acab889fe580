import { page, js, shot, open, tap, mod, errors, browser } from './drive.mjs';
const gm = (cmd, args) => js(`(async () => { const { TestProxy } = await import('/src/module/app/testing/TestProxy.ts'); TestProxy.Ins.MakeTestOperRequest({ cmd: '${cmd}', extra: ${JSON.stringify(JSON.stringify(args ?? {}))} }); })()`);
const skip = () => js(`(async () => { const { BattleMgr } = await import('/src/module/battle/BattleMgr.ts'); const s = BattleMgr.Ins.sceneOf(28); if (s.battleUUID) s.skip(); })()`);
try {
  await page.goto('http://localhost:5480/');
  await open('NoticeBoardPanel'); await tap('btn_sure', 'NoticeBoardPanel'); await open('HangUpView');
  await page.waitForTimeout(2500);
  await gm('UpHeroMax'); await page.waitForTimeout(1500);
  await js('UIMgr.closeAllViewAndPanel()'); await page.waitForTimeout(1500); await shot('home');
  await tap('btn_canyon'); await open('CanyonMainView'); await page.waitForTimeout(1500); await shot('main');
  await tap('challenge_btn', 'CanyonMainView'); await open('CanyonConfirmFormationView'); await page.waitForTimeout(1200); await shot('lineup');
  await tap('enter_btn', 'CanyonConfirmFormationView'); await open('CanyonBattleView'); await page.waitForTimeout(5000); await shot('fight1');
  await page.waitForFunction(`${mod}.stageInfo.stageId === 2`, null, { timeout: 120000 }); await page.waitForTimeout(300); await shot('won1');
  for (let i = 0; i < 40; i++) { await page.waitForTimeout(1000); if (await skip()) {} if (await js(`UIMgr.isOpen('CanyonSelectBuffView')`)) break; }
  await open('CanyonSelectBuffView'); await page.waitForTimeout(900); await shot('talent');
  await tap('comfirm_btn', 'CanyonSelectBuffView');
  for (let i = 0; i < 90; i++) { await page.waitForTimeout(700); await skip(); if (await js(`UIMgr.isOpen('CanyonSelectBuffView')`)) { await page.waitForTimeout(400); await tap('comfirm_btn', 'CanyonSelectBuffView'); } if (await js(`UIMgr.isOpen('CanyonBattleResultView') || ${mod}.stageInfo.stageId > 12`)) break; }
  await page.waitForTimeout(1500); await shot('later'); console.log(await js(`JSON.stringify(${mod}.stageInfo)`));
  await tap('sq_btn', 'CanyonBattleView').catch(() => {}); await page.waitForTimeout(2500); await shot('boxes');
} catch (e) { console.log('FAIL', String(e).slice(0, 400)); await shot('fail'); }
console.log('errors', errors);
await browser.close();
