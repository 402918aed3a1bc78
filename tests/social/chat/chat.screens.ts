/*
 * Fills the chat with lines of many shapes and defines the screens to visit: the world's chat with
 * its panels and menu, the guild's chat, and the frames to wear. The world's lines pass through
 * the server's own sayIn, while the guild's membership, log and lines are pushed straight to the
 * client. The senders are made from the player's own data, with single fields replaced where
 * somebody else should speak.
 */
import { profileOf } from "@sandbox/server/core/player/profile";
import { sayIn } from "@sandbox/server/social/chat/rooms";
import { senderOf } from "@sandbox/server/social/chat/sender";
import type { Game } from "@tests/driver/Game";
import { PlayerPush } from "@/core/player/protocol";
import { UIConst } from "@/core/ui/UIConst";
import { RoleTab } from "@/role/frame/RoleTab";
import { ChatTab } from "@/social/chat/ChatTab";
import { ChatType } from "@/social/chat/ChatType";
import { ACTIVATION } from "@/social/chat/ChatVO";
import { ChatPush } from "@/social/chat/protocol";
import { ActivationSign } from "@/social/chat/rules";
import { defineScreens } from "../../driver/sweep/defineScreens";

/** Lines of every shape, from the player and from others. */
async function openWithLines(game: Game): Promise<void> {
  await game.onServer((player) => {
    const { world } = player;
    const room = { key: "world", members: [player] };
    // Later fields win. A line that spreads other takes that person's uid, name and ranks over the
    // player's, and a field after the spread wins again: cfrm 3 replaces the 8 of other.
    const say = (line: object) => sayIn(world, room, { ...senderOf(player), op: ChatType.CHANNEL_2, ...line });
    const other = {
      uid: 5_000_003,
      name: "沈清欢",
      svip: 20,
      cfrm: 8,
      urt: 0,
      relife: 30,
      privileges: [1, 3],
      mhonorill: { type: 1, count: 3 },
    };
    say({ text: "大家好，我回来了", typed: true });
    say({
      ...other,
      text: "这一关的首领实在太难打了，有没有道友愿意传授几招，在下感激不尽",
      typed: true,
    });
    // This line has no text, only an item, and so takes another shape than the typed ones.
    say({ ...other, cfrm: 3, item: { mt: 149, st: 1, gr: 3, cap: 5000, p1: 9000, p2: 4 } });
    say({ text: "#e13#", typed: true });
    say({ ...other, cfrm: 0, item: { op: ACTIVATION, mt: 168, st: 4, emoji: ActivationSign.Crackers } });
    say({ text: "首领的弱点是背后，绕到身后再放技能，一回合就能打掉三分之一的血", typed: true, cfrm: 9, urt: 0 });
    return profileOf(player).chapter;
  });
  await game.tap("ChatStrip");
}

export default defineScreens({
  screens: {
    chat: {
      open: openWithLines,
      floating: ["PlayerOptionPop"],
      tabs: {
        emoticons: { open: "emoticonBtn", panels: ["emoticonPanel"] },
        settings: { open: "settingBtn", panels: ["settingPanel"] },
        menu: { open: "ChatItemView[2] > head" },
        guild: "仙盟",
        system: "系统",
      },
    },
    guildChat: {
      async open(game) {
        // The membership is pushed first, then the log and the lines, and the frame is opened on
        // the guild's tab only when all of them have been sent.
        await game.onServer((player) => {
          player.push(PlayerPush.info, { familyid: 1 });
          player.push(ChatPush.familyLog, [{ txt: "沈映荷加入了仙盟" }, { txt: "仙盟建设值提升，藏经阁升至二级" }]);
          // What both lines share. The first replaces uid and name, the second keeps the player's
          // own, so the screen shows a line from either side.
          const line = { ...senderOf(player), urt: 0, op: ChatType.CHANNEL_13, typed: true };
          player.push(ChatPush.line, {
            ...line,
            uid: 5_000_003,
            name: "沈映荷",
            pd: 1,
            text: "今晚八点一起打盟会首领",
          });
          player.push(ChatPush.line, { ...line, pd: 4, text: "好，准时到" });
        });
        await game.openFrame(UIConst.CHAT, ChatTab.Guild);
      },
    },
    chatFrames: {
      open: (game) => game.openFrame(UIConst.ROLE, RoleTab.ChatFrames),
      close: "RoleFrame > closeBtn",
    },
  },
});
