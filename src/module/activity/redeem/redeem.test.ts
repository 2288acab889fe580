import { expect, test, vi } from 'vitest';
import { GREETING_CODE } from '#content/tables/rows/purse';
import { UIMgr } from '#core/manager/UIMgr';
import { MsgUtils } from '#core/tip/MsgUtils';
import { EditBox } from '#engine/form/EditBox';
import { UILayerType } from '#extension/view/layers';
import { EMailType_Mail_Enum as Mail } from '#proxy/MailProto';
import { mailsOf } from '#sandbox/features/mail';
import { createGameHarness } from '#test/harness/createGameHarness';
import { PlayerModule } from '../../player/PlayerModule';
import { ActView14 } from './ActView14';

test('a gift code sends its mail once, and stays in the field if the answer is lost', async () => {
  const game = await createGameHarness();
  const messages: string[] = [];
  vi.spyOn(MsgUtils.Ins, 'addMidMsg').mockImplementation((text) => void messages.push(text));
  const player = game.service.gameServer.world.findPlayer(PlayerModule.Ins.playerInfo!.playerId);
  const mails = () => mailsOf(player).filter(({ key }) => key === Mail.EMailTypePlatformGift).length;
  UIMgr.Ins.open(ActView14, UILayerType.View);
  await game.waitUntilOpen('ActView14');
  const box = () => UIMgr.Ins.getView(ActView14)!.component('editBox', EditBox);
  const send = async (text: string, pause = 6) => {
    const { length } = messages;
    box().string = text;
    game.tap('btn_ope');
    await game.waitUntil('a message is shown', () => messages.length > length);
    game.step(pause);
    return [messages.at(-1), box().string, mails()];
  };

  expect(await send('')).toEqual(['请输入内容', '', 0]);
  expect(await send('BONES')).toEqual(['礼包码无效，请检查后重新输入', '', 0]);
  for (const answer of [new Error('lost'), '<html>']) {
    game.fakeAnswer = (address) => (address.includes('get_code') ? answer : undefined);
    expect(await send(GREETING_CODE)).toEqual(['网络异常，请稍后再试', GREETING_CODE, 0]);
  }
  game.fakeAnswer = () => undefined;
  expect(await send(` ${GREETING_CODE.toLowerCase()}`, 1)).toEqual(['兑换成功', '', 1]);
  expect(await send(GREETING_CODE)).toEqual(['请求中，请稍后再试', GREETING_CODE, 1]);
  expect(await send(GREETING_CODE)).toEqual(['你已经使用过这个礼包码了', '', 1]);
  game.end();
});
