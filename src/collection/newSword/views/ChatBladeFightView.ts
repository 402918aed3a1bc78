/*
 * Shows the swords in another player's fight positions as a two-column list on the profile.
 * `preData` joins the position rows with the profile's swords, and each cell then looks up its
 * sword and skill in the tables. Nothing is read from the player's own sword state, so the cells
 * show the skill's table figures.
 */
import { rowOf } from "@/advance/shared/rules/upgradeRows";
import { cardFigure } from "@/advance/shared/views/parts/CardFigure";
import { PrivilegeTempCate } from "@/core/conditions/PrivilegeTempCate";
import { BaseUI } from "@/core/ui/views/BaseUI";
import { column, FILL, group, type PartsOf, scroller, skin, tileList } from "@/engine";
import type { ProfilePage, ShownProfile } from "@/social/profile/profileTabs";
import { qualityBadge } from "@/widgets/names/QualityBadge";
import { qualityLabel } from "@/widgets/names/QualityLabel";
import { BaseItemRenderer } from "@/widgets/rows/BaseItemRenderer";
import { caption, hint, insetPanel, ONE_LINE, spacing } from "@/widgets/theme";
import { skillOfSword } from "../NewSwordState";
import { FIGHT_POSITIONS, SwordType } from "../protocol";

const CELL = { width: 210, height: 268 } as const;
const FIGURE_SCALE = 0.5;

/** A fight position, and the sword in it. */
interface BladeShown {
  /**
   * Son type of the position's privilege row, which is also the key into `flys_array`.
   */
  possub: number;
  /**
   * Son type of the sword, or 0 for an empty position.
   */
  stype: number;
}

const cellSkin = skin("ChatBladeFightItem", () => {
  // Scaled by half to leave room for the name and skill text at the bottom of the cell.
  const figure = cardFigure({ horizontalCenter: 0, top: 2, scaleX: FIGURE_SCALE, scaleY: FIGURE_SCALE });
  const quaImg = qualityBadge({ left: 10, top: 10 });
  const emptyLab = hint("blade15", { horizontalCenter: 0, verticalCenter: 0 });
  // 210 - 20 = 190 wide, which matches the column's margins of 10 on either side.
  const nameLab = qualityLabel({ ...ONE_LINE, width: CELL.width - 20 });
  const skillLab = caption({ textAlign: "center", width: CELL.width - 20 });
  const words = column({ left: 10, right: 10, bottom: 10, gap: spacing.xs, align: "center" }, nameLab, skillLab);
  return {
    root: group(CELL, insetPanel({ ...FILL, touchEnabled: false }), figure, quaImg, words, emptyLab),
    parts: { figure, quaImg, emptyLab, nameLab, skillLab, words },
  };
});

class ChatBladeFightItem extends BaseItemRenderer<BladeShown, PartsOf<typeof cellSkin>> {
  constructor() {
    super(cellSkin);
  }

  /**
   * Switches the cell between its two states, sword or hint. Visibility is set both ways on every
   * change, as a cell may be given new data. For an empty position it returns early: the old texts
   * stay in place, but their column is hidden.
   */
  protected override dataChanged({ stype }: BladeShown): void {
    const { figure, quaImg, emptyLab, nameLab, skillLab, words } = this.parts;
    const sword = rowOf(SwordType.Star, stype);
    figure.visible = quaImg.visible = words.visible = sword !== undefined;
    emptyLab.visible = sword === undefined;
    if (!sword) return;
    const { desc = "", damagep1 = 0, damagep2 = 0 } = skillOfSword(stype) ?? {};
    figure.showCard(sword);
    quaImg.show(sword.qua ?? 0);
    nameLab.set({ text: sword.name ?? "", quality: sword.qua ?? 0 });
    // `damagep1` is kept in tenths of a per cent, so 1500 reads as 150. `damagep2` goes in as it
    // stands, whereas the text for the player's own swords puts the blade attack there.
    skillLab.richText = desc.replaceAll("{p1}", String(damagep1 / 10)).replaceAll("{p2}", String(damagep2));
  }
}

const viewSkin = skin("ChatBladeFightView", () => {
  const bladeList = tileList({ renderer: ChatBladeFightItem, columns: 2, gap: spacing.sm, justify: "center" });
  return { root: group(FILL, scroller(FILL, bladeList)), parts: { bladeList } };
});

/** The swords that strike beside another player. */
export class ChatBladeFightView extends BaseUI<PartsOf<typeof viewSkin>> implements ProfilePage {
  constructor() {
    super("ChatBladeFightView", viewSkin);
  }

  /**
   * Keeps the positions in table order, unlike the player's own list, which puts open ones first.
   * The last position is shown only if it holds a sword: of five rows, an empty fifth leaves four
   * cells, while a filled one gives five. Empty positions before it stay, with their hint.
   */
  preData({ info: { basicInfo } }: ShownProfile): void {
    const positions = PrivilegeTempCate.instance.getMasTypeTempByMas(FIGHT_POSITIONS) ?? [];
    // A profile without `flys_array`, or without this position in it, counts as empty.
    const blades = positions.map(({ sonType }) => ({ possub: sonType, stype: basicInfo.flys_array?.[sonType] ?? 0 }));
    // The last position is for the highest nobles: others need not know of it.
    this.parts.bladeList.items = blades.at(-1)?.stype ? blades : blades.slice(0, -1);
  }
}
