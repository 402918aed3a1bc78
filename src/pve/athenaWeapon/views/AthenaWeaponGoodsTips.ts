/*
 * Adapts the common item tip to the goods that raise a weapon part. `preData` settles whether the
 * item can be used, `describe` builds the text rows, and `use` ties the upgrade request to the
 * verdict of `canRaisePart`. The part is looked up from the item's template at each access, so it
 * follows the goods that the tip currently holds.
 */
import { attrText } from "@/advance/shared/attrText";
import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { actOn } from "@/advance/shared/views/actOn";
import { App } from "@/core/App";
import type { GoodsTemp, UpgradeTemp } from "@/core/config/rows";
import type { GoodsInfo } from "@/core/goods/GoodsInfo";
import { Language } from "@/core/text/Language";
import { GoodsTipBaseView } from "@/items/tips/goods/GoodsTipBaseView";
import type { DescriptionRow } from "@/items/tips/rows/GoodsAttributeRenderer";
import { SuccessTips } from "@/widgets/effects/SuccessTips";
import type { TipFlag } from "@/widgets/items/TipsManager";
import { GodsPlaneMsgProxy } from "../../godsPlane/GodsPlaneMsgProxy";
import { PlaneSwitch, PlaneTrack, WeaponOp } from "../../godsPlane/protocol";
import { weaponPartAttrs } from "../../godsPlane/rules/weapon";
import { canRaisePart } from "../redPoints";
import { weaponSuitText } from "../weaponText";

/** The tip of the item that raises a part of Athena's weapon. From the bag it does so at once. */
export class AthenaWeaponGoodsTips extends GoodsTipBaseView {
  constructor() {
    super("AthenaWeaponGoodsTips");
  }

  /**
   * The item's `sontype` is the key of the part's row. If there is no such row, `describe` falls
   * back to the plain description.
   */
  private get part(): UpgradeTemp | undefined {
    return rowOf(PlaneTrack.WeaponPart, this.goodsTemp?.sontype ?? 0);
  }

  /** Fragments may be found before she is won. Until then they lead to her. */
  override preData(goods: GoodsInfo, canUse: TipFlag = false, tipType?: number, uid?: number): void {
    // Once she is won, `&&` passes the caller's own flag on unchanged. Before that the flag is
    // false, whatever the caller asked for.
    const isWon = App.godsplane.checkGoddessAct(PlaneSwitch.Athena);
    super.preData(goods, isWon && canUse, tipType, uid);
  }

  protected override describe({ desc }: GoodsTemp): DescriptionRow[] {
    const description = { title: Language.getString("public162"), content: desc };
    const { part } = this;
    if (!part) return [description];
    // A part that is not made yet has grade 0 and is described with the attributes of grade 1.
    // Grade 4 stays 4.
    const grade = Math.max(1, App.godsplane.getAthenaWeaponPartGrade(part.sonType));
    return [
      description,
      { title: Language.getString("role3"), content: attrText(weaponPartAttrs(part, grade)) },
      { title: Language.getString("athena_11"), content: weaponSuitText(Number(part.p2)) },
    ];
  }

  /** One grade at a time. */
  protected override updateUseCount(): void {
    // The request in `use` carries no count, so both the limit and the selection are held at 1.
    this.maxCount = this.currSelectedCount = 1;
    this.parts.sizeSelect.visible = false;
  }

  protected override use(): void {
    const { part } = this;
    actOn(canRaisePart(part), () => {
      SuccessTips.playEffect(SuccessTips.shengji);
      GodsPlaneMsgProxy.sendUpAthenaWeapon(WeaponOp.Part, part?.sonType ?? 0);
    });
  }
}
