/*
 * Shows an appearance pack on the shared push window. The constructor sets title and picture,
 * `initView` adds the frame and the power number to the stage, and `describe` fills them for the
 * pack.
 */
import { powerOf, starAttrs } from "@/advance/shared/rules/cardAttrs";
import { frameBone } from "@/advance/shared/views/parts/skeletons";
import type { GiftPackTemp } from "@/core/config/rows";
import { CENTER } from "@/engine";
import type { OfferTexts } from "@/shop/showcase/OfferPop";
import { growthRowOf } from "@/shop/showcase/OfferStage";
import { centredPower } from "@/widgets/numbers/FightView";
import { pushArt } from "../pushArt";
import { PushPackWindow } from "./PushPackWindow";

/** Offers an appearance: its figure, its name and what power it brings say all. */
export class PushPackAvatarFrame extends PushPackWindow {
  private readonly fight = centredPower({ horizontalCenter: 0, bottom: -10 });

  constructor() {
    super("PushPackAvatarFrame", { titleKey: "directbuy18", backdrop: pushArt("avatar") });
  }

  protected override initView(): void {
    const { stageGroup } = this.parts;
    // Index 1 puts the frame just above the lowest child of the stage, while the power number is
    // added on top.
    stageGroup.addChildAt(frameBone(CENTER), 1);
    stageGroup.addChild(this.fight);
  }

  protected override describe(pack: GiftPackTemp): OfferTexts {
    const { rewards, formerPrice } = super.describe(pack);
    // Only the first reward is looked at. If it has no growth row, the number is hidden and set to
    // 0.
    const row = growthRowOf(rewards[0]);
    this.parts.frameGroup.title = pack.name ?? "";
    this.fight.set({ visible: row !== undefined }).update(row ? powerOf(starAttrs(row, 1)) : 0);
    // The other texts that `super.describe` may give are left out on purpose of this narrower
    // look.
    return { rewards, formerPrice, endSecond: this.endOf(pack) };
  }
}
