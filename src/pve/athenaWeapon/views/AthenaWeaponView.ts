/*
 * Lays out the weapon page: the picture in the middle, the parts around it, the total power and
 * the panel of the suit's skill. The ring is built once in `initView`, and its items then refresh
 * themselves. The view redraws only the power and the panel, at the start and after each
 * `ATHENAWEAPON_INFO`. A wish to raise the skill goes the other way, through the callback that the
 * skin gives to the panel.
 */
import { capOf } from "@/advance/shared/rules/cardAttrs";
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { UIConst } from "@/core/ui/UIConst";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { group, image, type PartsOf, skin } from "@/engine";
import { centredPower } from "@/widgets/numbers/FightView";
import { glow, page, roundButton, spacing } from "@/widgets/theme";
import { athenaArt } from "../../athena/athenaArt";
import { TalentPanel } from "../../athena/views/TalentPanel";
import { GodsPlaneMsgProxy } from "../../godsPlane/GodsPlaneMsgProxy";
import { ATHENA, PlaneTrack, WeaponOp } from "../../godsPlane/protocol";
import { weaponAttrs, weaponParts } from "../../godsPlane/rules/weapon";
import { canRaiseWeapon } from "../redPoints";
import { pledgeText } from "../weaponText";
import { AthenaWeaponAttrPop } from "./AthenaWeaponAttrPop";
import { AthenaWeaponItem, PART_SIDE } from "./AthenaWeaponItem";

/**
 * Half the width and half the height of an ellipse, measured to the centres of the items.
 */
const RING = { x: 186, y: 176 };
/** The middle of the ring, which leaves room for the power. */
const HEART = { horizontalCenter: 0, verticalCenter: -26 };

const viewSkin = skin("AthenaWeaponView", () => {
  // The group has no size and sits at the heart, so its origin is the centre of the ring, and the
  // items take positive and negative offsets from it.
  const partGroup = group({ ...HEART, width: 0, height: 0 });
  const attrBtn = roundButton(athenaArt.button("attrs"), "athena_btn_attrs", { width: 64 });
  const power = centredPower({ horizontalCenter: 0, bottom: 0 });
  // The request names the suit by `ATHENA`, where the tips of single parts send a part's `sonType`
  // with `WeaponOp.Part`.
  const talentGroup = new TalentPanel(PlaneTrack.WeaponSuit, () =>
    GodsPlaneMsgProxy.sendUpAthenaWeapon(WeaponOp.Suit, ATHENA),
  );
  const stage = group(
    { flex: 1 },
    glow({ ...HEART, width: 420, height: 420 }),
    image({ ...HEART, source: athenaArt.weapon(ATHENA), width: 240, height: 240 }),
    partGroup,
    group({ right: 0, top: 0, width: 64 }, attrBtn),
    power,
  );
  return { root: page({ gap: spacing.sm }, stage, talentGroup), parts: { partGroup, attrBtn, power, talentGroup } };
});

/** Athena's weapon: its parts all round, and the skill that they give together. */
export class AthenaWeaponView extends BaseUI<PartsOf<typeof viewSkin>> {
  constructor() {
    super("AthenaWeaponView", viewSkin);
  }

  protected override initView(): void {
    const parts = weaponParts();
    for (const [index, part] of parts.entries()) {
      // The circle is shared out among as many parts as there are, clockwise from the top. Half a
      // side is taken off because `x` and `y` place an item's corner. With four parts, index 0
      // lands at x = -42, y = -218, and index 1, at a quarter turn, at x = 186 - 42 = 144, y =
      // -42.
      const angle = (2 * Math.PI * index) / parts.length;
      const item = new AthenaWeaponItem().set({
        x: Math.round(RING.x * Math.sin(angle)) - PART_SIDE / 2,
        y: -Math.round(RING.y * Math.cos(angle)) - PART_SIDE / 2,
      });
      item.setData(part);
      this.parts.partGroup.addChild(item);
    }
  }

  protected override initEvent(): void {
    this.onTap(this.parts.attrBtn, () => App.ui.popup(UIConst.ATHENA, AthenaWeaponAttrPop, null, ATHENA));
    this.refreshOn([GEvent.ATHENAWEAPON_INFO], this.updateView);
  }

  protected override initData(): void {
    this.updateView();
  }

  private updateView(): void {
    const { power, talentGroup } = this.parts;
    power.update(capOf(...weaponAttrs(App.godsplane)));
    // The text looks one step ahead: at suit step 2 it sets the pledge against what step 3 needs.
    talentGroup.show(canRaiseWeapon(), pledgeText(ATHENA, App.godsplane.getAthenaWeaponSuitStep(ATHENA) + 1));
  }
}
