/*
 * Shows a sword from a chat link as its sender has it. The skin lays out the figure, name plate
 * and power above a description and a panel of attributes, and preData fills them from the sword's
 * table row and the grade it is given. The viewer's own grade plays no part.
 */
import { attrText } from "@/advance/shared/attrText";
import { powerOf } from "@/advance/shared/rules/cardAttrs";
import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { UpgradeUtils } from "@/advance/shared/UpgradeUtils";
import { cardFigure } from "@/advance/shared/views/parts/CardFigure";
import { nameCard } from "@/advance/show/views/nameCard";
import { App } from "@/core/App";
import { BasePopFrame } from "@/core/ui/views/BasePopFrame";
import { CENTER, group, type PartsOf, skin } from "@/engine";
import { popGroup } from "@/widgets/frame/PopGroup";
import { nameGroup } from "@/widgets/names/nameGroups";
import { centredPower } from "@/widgets/numbers/FightView";
import { bodyText, caption, insetPanel } from "@/widgets/theme";
import { NINE_SWORDS } from "../protocol";

const showPopSkin = skin("NineFSwordChatShowPop", () => {
  const figure = cardFigure(CENTER);
  const namePlate = nameGroup({ left: 0, top: 36 });
  const power = centredPower({ horizontalCenter: 0, bottom: 0 });
  const descLab = caption({ textAlign: "center" });
  const attrLab = bodyText();
  const frameGroup = popGroup(
    "nfs_title",
    group({ height: 350 }, figure, namePlate, power),
    descLab,
    insetPanel(attrLab),
  );
  // The frame is both the root and a named part, so the base class and this one reach the same
  // object.
  return { root: frameGroup, parts: { frameGroup, figure, namePlate, power, descLab, attrLab } };
});

/** A sword that somebody has, at its grade. */
export class NineFSwordChatShowPop extends BasePopFrame<PartsOf<typeof showPopSkin>> {
  constructor() {
    super("NineFSwordChatShowPop", showPopSkin);
  }

  override preData(stype = 0, grade = 1): void {
    const sword = rowOf(NINE_SWORDS, stype);
    // An unknown son type leaves the title and the parts as they were.
    if (!sword) return;
    const { figure, namePlate, power, descLab, attrLab } = this.parts;
    // Passing the grade keeps swordAttrs from falling back to the viewer's. Grade 1 gives a rate
    // of 1 and grade 5 one of 1.8; at 0 there are no attributes, so powerOf and attrText receive
    // undefined.
    const attrs = App.nfs.swordAttrs(sword, grade);
    this.title = sword.name ?? "";
    figure.showCard(sword);
    nameCard(namePlate, sword);
    power.update(powerOf(attrs));
    descLab.richText = sword.desc ?? "";
    attrLab.richText = `${attrText(attrs)}\n${UpgradeUtils.getSpecialDesc(sword)}`;
  }
}
