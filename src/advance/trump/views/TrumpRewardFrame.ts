/*
 * Opens the packs of one growth system in a frame with a single tab. `turnTo` translates the index
 * it is given into a code, keeps it and passes it on to the page. The title, the tab's label and
 * its red dot all follow from that code, and are set again on the reward events.
 */
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { titleOf } from "@/widgets/frame/FrameGroup";
import type { TabKey } from "@/widgets/kit/Tab";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { REWARD_CODES } from "../protocol";
import { checkTrumpRewardRp, REWARD_EVENTS, rewardedSystem } from "../trumpRewards";
import { TrumpRewardView } from "./TrumpRewardView";

const ONLY_TAB = "rewardBtn";
/**
 * A code listed here has a fixed title; for others the title is made from the system's name.
 */
const TITLES: Partial<Record<number, string>> = { 94: "trump_reward_2" };

/** The reward packs of one growth system. */
export class TrumpRewardFrame extends TabFrame {
  private code = 0;

  constructor(id: string) {
    super(id, [{ key: ONLY_TAB, name: ONLY_TAB, label: "trump_reward", page: () => new TrumpRewardView() }]);
  }

  /** @param index Of the system in `REWARD_CODES`. */
  protected override turnTo(index: TabKey = 0, sonType?: unknown): void {
    // The code is set before the tab turns, since `tabChanged` reads it. An index outside the list
    // gives 0.
    this.code = REWARD_CODES[Number(index)] ?? 0;
    super.turnTo(ONLY_TAB, this.code, sonType || 1);
    this.updateView();
  }

  protected override initEvent(): void {
    this.refreshOn(REWARD_EVENTS, this.updateView);
  }

  protected override tabChanged(): void {
    this.updateView();
  }

  private updateView(): void {
    const tab = this.pager.buttonOf(ONLY_TAB);
    const system = rewardedSystem(this.code);
    const name = system ? Language.getString("trump_reward_of", Language.getString(system.texts.name)) : "";
    const title = TITLES[this.code];
    this.title = title ? titleOf(title) : name;
    // The title needs no button, so it is set before this return.
    if (!tab) return;
    tab.label = name;
    showRedPoint(tab, checkTrumpRewardRp(this.code));
  }
}
