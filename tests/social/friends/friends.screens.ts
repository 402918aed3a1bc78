import { block } from "@sandbox/server/social/chat/blacklist";
import { FIRST_RESIDENT } from "@sandbox/server/social/people/Resident";
import { UIConst } from "@/core/ui/UIConst";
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
