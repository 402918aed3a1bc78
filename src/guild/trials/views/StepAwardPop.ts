import type { EventName } from "@/core/events/DispatcherManager";
import { GEvent } from "@/core/events/GEvent";
import { previewGoods } from "@/core/goods/goodsList";
import { Language } from "@/core/text/Language";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { group, type PartsOf, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { claimList } from "@/widgets/kit/ClaimList";
import { awardState, awards, type GuildFight } from "../rules";

const stepAwardSkin = (name: string, titleKey: string) =>
  skin(name, () => {
    const steps = claimList();
    const frameGroup = popGroup(titleKey, group({ height: 560 }, steps.set({ left: 0, right: 0, top: 0, bottom: 0 })));
    return { root: frameGroup, parts: { frameGroup, steps } };
  });

/** What the rounds or stages that the guild has passed bring to each member, one after the other. */
export abstract class StepAwardPop extends BasePopFrame<PartsOf<ReturnType<typeof stepAwardSkin>>> {
  constructor(
    id: string,
    titleKey: string,
    private readonly fight: GuildFight,
    private readonly events: readonly EventName[],
  ) {
    super(id, stepAwardSkin(id, titleKey));
  }

  protected override initEvent(): void {
    this.addGevent(GEvent.SCENE_LEAVE, this.dispose);
  }

  /** How many steps the guild has passed, and how many awards the player has taken. */
  protected abstract standing(): { passed: number; claimed: number };
  /** Rich text with the award's goal and how near it is. */
  protected abstract titleOf(award: number): string;
  protected abstract claim(award: number): void;

  protected override initData(): void {
    this.refreshOn(this.events, this.updateView);
    this.updateView();
  }

  private updateView(): void {
    const { passed, claimed } = this.standing();
    this.parts.steps.entries = awards().map((award) => ({
      title: this.titleOf(award),
      rewards: previewGoods(`${this.fight.awardPreview}_${award}`),
      state: awardState(award, passed, claimed),
      reason: passed >= award ? Language.getString("guild_trial_in_turn") : undefined,
      claim: () => this.claim(award),
    }));
  }
}
