/*
 * Lays out a banner, a list of rewards and a footer button, and fills the list from what a
 * subclass supplies. On opening and on the change event, updateView asks for the steps and joins
 * each to its title, progress and claim action.
 */
import type { EventName } from "@/core/events/DispatcherManager";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { type PartsOf, skin } from "@/engine";
import { claimList } from "@/widgets/kit/ClaimList";
import type { ClaimEntry } from "@/widgets/kit/ClaimRow";
import { footer, page, pageBanner, primaryButton } from "@/widgets/theme";
import type { HallStep, HallTrack } from "../hallRules";

/**
 * Goods and state are left out because updateView adds them from the step.
 */
export type StepEntry = Omit<ClaimEntry, "rewards" | "state">;

const hallPageSkin = skin("HallPage", () => {
  const headImg = pageBanner();
  const stepList = claimList();
  const actionBtn = primaryButton();
  // Hidden until a subclass shows it, so a page without an action needs no code for it.
  const actions = footer(actionBtn).set({ visible: false });
  return { root: page(headImg, stepList, actions), parts: { headImg, stepList, actions, actionBtn } };
});

/** A tab of the welfare screen with a row of rewards under a banner. */
export abstract class HallPage extends BaseUI<PartsOf<typeof hallPageSkin>> {
  constructor(
    id: string,
    track: HallTrack,
    private readonly changeEvent: EventName,
  ) {
    super(id, hallPageSkin);
    this.parts.headImg.source = `welfare_json.hall_${track}_png`;
  }

  protected abstract steps(): HallStep[];

  protected abstract entryOf(target: number, index: number): StepEntry;

  protected override initData(): void {
    // A subclass's override of updateView is what runs here.
    this.refreshOn([this.changeEvent], this.updateView);
    this.updateView();
  }

  protected updateView(): void {
    this.parts.stepList.entries = this.steps().map(({ target, goods, state }, index) => ({
      ...this.entryOf(target, index),
      rewards: goods,
      state,
    }));
  }
}
