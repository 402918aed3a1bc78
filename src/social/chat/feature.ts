import { addGrowthOwner } from "@/advance/shared/growthOwners";
import { itemShowSlot } from "@/advance/shared/slots";
import { App } from "@/core/App";
import { defineFeature } from "@/core/features/defineFeature";
import type { GuideView } from "@/core/guide/GuideView";
import { openHelper } from "@/core/switches/openHelper";
import { addOpenHelpers } from "@/core/switches/SwitchHelps";
import { UIConst } from "@/core/ui/UIConst";
import type { DisplayObject, TextInput, ToggleButtonGroup } from "@/engine";
import { emoticonGradeSlot } from "@/items/tips/tipSlots";
import { chatStripSlot } from "@/mainui/bars/ChatToolsBar";
import { bulletinTextSlot } from "@/widgets/rows/GeneralRecordView";
import type { ChatFrame } from "./ChatFrame";
import { ChatManager } from "./ChatManager";
import { ChatMsgProxy } from "./ChatMsgProxy";
import { ChatVO } from "./ChatVO";
import { EMOTICONS } from "./emoticonCodes";
import { playerOptions } from "./playerOptions";
import { CHAT_SWITCH } from "./rules";
import { ChatStrip } from "./strip/ChatStrip";

declare module "@/core/App" {
  interface AppMembers {
    chat: ChatManager;
  }
}

declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    ChatFrame: ChatFrame;
  }
}

declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    openChat(tab?: number, main?: boolean): void;
  }
}

declare module "@/core/guide/GuideReport" {
  interface GuideReports {
    [GuideView.Chat]: [
      step: 1,
      tabs: ToggleButtonGroup,
      closeBtn: DisplayObject | undefined,
      sendBtn: DisplayObject,
      input: TextInput,
    ];
  }
}

function addOptions(): void {
  playerOptions.register("profile", {
    label: "chat_profile",
    order: 10,
    choose: ({ uid }) => App.chat.showPlayerInfoByUid(uid),
  });
  playerOptions.register("block", {
    label: "chat_block",
    order: 90,
    shown: ({ uid }) => !App.chat.blacklist[uid],
    choose: ({ uid }) => ChatMsgProxy.sendAddBlackList(uid),
  });
}

export default defineFeature({
  models: () => ({ chat: ChatManager.instance }),
  proxies: [ChatMsgProxy],
  frames: { [UIConst.CHAT]: () => import("./ChatFrame") },
  register() {
    addOpenHelpers({ openChat: openHelper({ screen: UIConst.CHAT, switches: [CHAT_SWITCH] }) });
    addOptions();
    addGrowthOwner(EMOTICONS, { star: (sonType) => App.chat.getEmoctionGrade(sonType) });
    chatStripSlot.fill(() => new ChatStrip());
    itemShowSlot.fill(ChatMsgProxy.sendItemShow);
    emoticonGradeSlot.fill((sonType) => App.chat.getEmoctionGrade(sonType));
    bulletinTextSlot.fill((record) => App.chat.getFormatBulletinString(ChatVO.of(record)));
  },
});
