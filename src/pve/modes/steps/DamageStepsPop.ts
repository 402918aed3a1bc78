/*
 * Builds the popup that lists a day's damage rewards, with a row per step, its goods and its claim
 * state. Subclasses supply the steps, the stored damage and claim bits, the map type, the events
 * and the claim request. Opening it subscribes to those events and fills the list; a later event
 * rebuilds the entries from what is stored then. A claim goes out through the subclass, and the
 * row changes when one of its events brings a new state.
 */
import type { EventName } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { previewGoods } from "@/core/goods/goodsList";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { StringUtil } from "@/core/utils/StringUtil";
import { group, type PartsOf, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { claimList } from "@/widgets/kit/ClaimList";
import type { ClaimEntry } from "@/widgets/kit/ClaimRow";
import { ClaimState, claimStateOf } from "@/widgets/kit/claimState";
import { damageHere } from "./damageHere";
import { type DamageStep, isStepClaimed } from "./damageSteps";

const { formatNumber_4 } = StringUtil;

const damagePopSkin = (name: string) =>
  skin(name, () => {
    const steps = claimList();
    const frameGroup = popGroup(
      "cboss_10",
      group({ height: 480 }, steps.set({ left: 0, right: 0, top: 0, bottom: 0 })),
    );
    return { root: frameGroup, parts: { frameGroup, steps } };
  });

/** The rewards for the damage done to a boss in a day. */
export abstract class DamageStepsPop extends BasePopFrame<PartsOf<ReturnType<typeof damagePopSkin>>> {
  /** When to list the steps anew. */
  protected abstract readonly events: readonly EventName[];
  /** Where the boss is fought. */
  protected abstract readonly mapType: number;

  /**
   * The id names both the popup and its skin, so subclasses with different ids get separately
   * named skins.
   */
  constructor(id: string) {
    super(id, damagePopSkin(id));
  }

  protected override initEvent(): void {
    this.addGevent(GEvent.SCENE_LEAVE, this.dispose);
  }

  /**
   * Order matters: the index in this list is also the bit that is tested in `claimed`.
   */
  protected abstract steps(): readonly DamageStep[];
  /** What the server has counted, and which steps it has paid. */
  protected abstract stored(): { damage: number; claimed: number };
  /**
   * `step` counts from 0, unlike the preview keys of `damageSteps`, which count from 1.
   */
  protected abstract claim(step: number): void;

  protected override initData(): void {
    this.refreshOn(this.events, this.updateView);
    this.updateView();
  }

  private updateView(): void {
    const { damage: counted, claimed } = this.stored();
    // Takes the larger of the two figures: with 4000 stored and 5000 done on this map, a step of
    // 4500 counts as reached. Away from the map `damageHere` gives 0, and the stored figure
    // stands.
    const damage = Math.max(counted, damageHere(this.mapType));
    this.parts.steps.entries = this.steps().map(({ target, goods }, step): ClaimEntry => {
      // With `claimed` 5, binary 101, steps 0 and 2 are taken and step 1 is not.
      const state = claimStateOf(damage >= target, isStepClaimed(claimed, step));
      const key = state === ClaimState.Unreached ? "cboss_9" : "cboss_8";
      const [goal, own] = [formatNumber_4(target), formatNumber_4(damage)];
      return {
        title: Language.getString(key, goal, own, goal),
        rewards: previewGoods(goods),
        state,
        claim: () => this.claim(step),
      };
    });
  }
}
