/*
 * Defines the screens around friends: the list with its popups and tabs, the card of a stranger,
 * and the private chat with its blacklist. Each starts from the veteran's login with one resident
 * blocked, so the blacklists have an entry to show. The stranger's profile is pushed by hand to
 * give the card's tabs something to display.
 */
import { block } from "@sandbox/server/social/chat/blacklist";
import { cardOf } from "@sandbox/server/social/people/people";
import { FIRST_RESIDENT } from "@sandbox/server/social/people/Resident";
import { UIConst } from "@/core/ui/UIConst";
import { ProfilePush } from "@/social/profile/protocol";
import { defineScreens } from "../../driver/sweep/defineScreens";

const PEST = FIRST_RESIDENT + 40;

export default defineScreens({
  async start(game) {
    await game.login("veteran");
    await game.onServer((player) => block(player, PEST));
  },
  screens: {
    friends: {
      frame: "FriendFrame",
      popups: {
        gifts: "FriendListItem[0] > giftBtn",
        profile: {
          open: "FriendListItem[0] > head",
          tabs: { looks: "外观" },
        },
        powers: {
          // Two taps are needed to get here, so a function stands in place of a single selector.
          open: async (game) => {
            await game.tap("FriendListItem[0] > funBtn");
            await game.tap("战力对比");
          },
        },
      },
      tabs: {
        recommended: "推荐",
        attention: "关注",
        received: "礼物",
        blocked: "黑名单",
      },
    },
    stranger: {
      async open(game) {
        // The profile is pushed under uid 9 before the card is opened by the same uid, so the two
        // must agree. What the push does not set comes from the player's own card.
        await game.onServer((player) => {
          // Makes three item numbers that differ by their part: 200160001, 200260001 and
          // 200360001.
          const equips = [1, 2, 3].map((part) => ({ tid: 200000000 + part * 100_000 + 60_001 }));
          player.push(ProfilePush.info, {
            uid: 9,
            player: {
              ...cardOf(player),
              uid: 9,
              equips,
              equip_up: { 1: 3, 2: 8 },
              privileges: [1, 3],
              pgsi: { pgs: [1, 4, 5], cap: 98_200 },
              athena: { gr: 12, cap: 88_000, p1: 2, p2: 3 },
              gw: { 1: { s: 1, ss: 2, c: 900 }, 5: { s: 5, ss: 1, c: 400 } },
            },
          });
          return 0;
        });
        await game.evaluate(({ App }) => App.chat.showPlayerInfoByUid(9));
      },
      tabs: {
        phantoms: "幻神",
        // The row of tabs is dragged 280 to the left first, to bring 天女 within reach of the tap.
        async athena(game) {
          await game.drag("PlayerInfoAlert > 仙侣", { x: -280 });
          await game.tap("天女");
        },
      },
      close: "PlayerInfoAlert > closeBtn",
    },
    privateChat: {
      frame: UIConst.CHAT,
      popups: {
        blacklist: {
          open: async (game) => {
            await game.tap("settingBtn");
            await game.tap("黑名单");
          },
        },
      },
      tabs: { lines: { open: "私聊", popups: { gm: "gmBtn" } } },
    },
  },
});
