import { UIConst } from "@/core/ui/UIConst";
import { defineScreens } from "../../driver/sweep/defineScreens";

export default defineScreens({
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
      tabs: { lines: "私聊" },
    },
  },
});
