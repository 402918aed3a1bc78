/*
 * Fills the customer-service page from the config and the state of the rewards. The contact is set
 * once, while the list is rebuilt on each reward update. A row can claim directly or open the
 * reward's own pop-up.
 */
import { App } from "@/core/App";
import { ConfigConst } from "@/core/config/ConfigConst";
import { TemplateManager } from "@/core/config/TemplateManager";
import { GEvent } from "@/core/events/GEvent";
import { Language } from "@/core/text/Language";
import { BaseUI } from "@/core/ui/views/BaseUI";
import type { PartsOf } from "@/engine";
import type { ClaimEntry } from "@/widgets/kit/ClaimRow";
import { claimStateOf } from "@/widgets/kit/claimState";
import { hostOffers } from "../../bridge/ExtraAction";
import { PlatformMsgProxy } from "../../bridge/PlatformMsgProxy";
import { AWARD_PREVIEWS } from "../../bridge/rules";
import { type HostRewardId, hostRewards, isDoneOnHost } from "../hostRewards";
import { qqCustomViewSkin } from "./QQCustomView.skin";

/**
 * The rows appear in this order.
 */
const ONE_TIME_REWARDS: readonly HostRewardId[] = [
  "FocusWelfareFrame",
  "VerifyWelfareFrame",
  "QQCollectionFrame",
  "QQColorSignFrame",
  "QQSubscribeFrame",
];

/** How to reach customer service, and the one-time rewards that this host has. */
export class QQCustomView extends BaseUI<PartsOf<typeof qqCustomViewSkin>> {
  constructor() {
    super("QQCustomView", qqCustomViewSkin);
  }

  protected override initData(): void {
    // A missing setting becomes an empty text, so the label and the copy button share one value.
    const contact = App.config.getDataByName(ConfigConst.SERVICE_CONTACT) ?? "";
    this.parts.contactTxt.text = Language.getString("service_contact", contact);
    this.onTap(this.parts.copyBtn, () => App.platform.copyText(contact));
    this.refreshOn([GEvent.PLATFORM_REWARD_UPDATE], this.refresh);
    this.refresh();
  }

  private refresh(): void {
    // Asks only whether the host has the action, so a reward already taken keeps its row and shows
    // as received.
    const offered = ONE_TIME_REWARDS.filter((id) => hostOffers(hostRewards[id].action));
    // `map` also passes the index, which `entryOf` ignores; a second parameter there would receive
    // it.
    this.parts.rewardList.entries = offered.map(entryOf);
  }
}

function entryOf(id: HostRewardId): ClaimEntry {
  const reward = hostRewards[id];
  const { key, type } = reward;
  return {
    title: Language.getString(`${key}_title`),
    rewards: TemplateManager.getPreviewByKey(AWARD_PREVIEWS[type]),
    state: claimStateOf(isDoneOnHost(reward), App.platform.isReceived(type)),
    // Only sends the request; the row changes when the reward update arrives.
    claim: () => PlatformMsgProxy.platformAward(type),
    go: () => void App.ui.showPopup(id),
  };
}
