/*
 * Registers the host rewards and the customer-service frame with the game. Loading the module
 * defines two config values, registering adds the bar buttons and the helpers they call, and
 * starting sets up the chapter prompts on one host. The declarations add the matching types to the
 * core modules, so a name must agree in both places.
 */
import { App } from "@/core/App";
import { ConfigManager } from "@/core/config/ConfigManager";
import { asText, asTexts } from "@/core/config/configParsers";
import { defineFeature } from "@/core/features/defineFeature";
import { LoadingConst } from "@/core/host/LoadingConst";
import { addOpenHelpers } from "@/core/switches/SwitchHelps";
import { addRewardButtons } from "./barButtons";
import { promptAtChapters } from "./chapterPrompts";
import type { HostRewardId } from "./hostRewards";
import type { HostRewardPop } from "./views/HostRewardPop";
import type { QQCustomFrame } from "./views/QQCustomFrame";

declare module "@/core/ui/screens/screenTypes" {
  interface Frames {
    QQCustomFrame: QQCustomFrame;
  }
  // A new entry in `hostRewards` gets its type here by itself, but still needs a loader under
  // `popups`.
  interface Popups extends Record<HostRewardId, HostRewardPop> {}
}

declare module "@/core/events/GEvent" {
  interface GameEvents {
    QQ_COLOR_SIGN_STATE: [];
    QQ_SUBSCRIBE_STATE: [];
  }
}

declare module "@/core/switches/SwitchHelps" {
  interface OpenHelpers {
    openQQColorSign(): void;
    openQQSubscribe(): void;
  }
}

declare module "@/core/config/ConfigConst" {
  interface ConfigValues {
    /** The text to copy, and the number of the QR code. */
    TMS_FOCUS_WELFARE: string[];
    /** How a player reaches customer service. */
    SERVICE_CONTACT: string;
  }
}
// Defined as the module loads, with one parser for a list of texts and one for a single text.
ConfigManager.instance.define("TMS_FOCUS_WELFARE", asTexts);
ConfigManager.instance.define("SERVICE_CONTACT", asText);

/**
 * One module holds all six pop-ups, so they share a loader.
 */
const rewardPops = () => import("./views/hostRewardPops");

export default defineFeature({
  frames: { QQCustomFrame: () => import("./views/QQCustomFrame") },
  popups: {
    FocusWelfareFrame: rewardPops,
    VerifyWelfareFrame: rewardPops,
    QQCollectionFrame: rewardPops,
    QQColorSignFrame: rewardPops,
    QQSubscribeFrame: rewardPops,
    VideoAdFrame: rewardPops,
  },
  register() {
    addRewardButtons();
    addOpenHelpers({
      openQQColorSign: () => void App.ui.showPopup("QQColorSignFrame"),
      openQQSubscribe: () => void App.ui.showPopup("QQSubscribeFrame"),
    });
  },
  start() {
    // Elsewhere no listeners are added, and reaching a chapter prompts nothing.
    if (LoadingConst.IS_QQ_MINI) promptAtChapters();
  },
});
