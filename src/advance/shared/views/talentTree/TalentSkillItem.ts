/*
 * Draws one skill of a talent tree in one of two sizes, with its icon, level, mark and red dot.
 * The size is fixed at construction; after that `show` can be called again and again with another
 * row, and asks the tree anew for everything that depends on progress.
 */
import type { UpgradeTemp } from "@/core/config/rows";
import { showRedPoint } from "@/core/redpoint/bindRedPoint";
import { Language } from "@/core/text/Language";
import { UIFilter } from "@/core/ui/graphics/UIFilter";
import { alter, Button, group, image, type PartsOf, skin } from "@/engine";
import { iconView } from "@/widgets/items/BaseIconView";
import { colors, ONE_LINE, outlinedText, slotHighlight, themeImage } from "@/widgets/theme";
import type { TalentTree } from "./TalentTree";

/**
 * Sizes follow from the side: 100 gives a disc of 94 and an icon of 86. The icon starts 4 lower
 * and is 8 smaller, so both share one centre at either size. The 18 added to the height leave
 * space for the level text.
 */
function itemSkin(id: string, side: number) {
  return skin(id, () => {
    const icon = iconView({ horizontalCenter: 0, top: 4, width: side - 14, height: side - 14 });
    const levelLab = outlinedText({ ...ONE_LINE, left: -12, right: -12, bottom: 0 });
    const iconDisplay = image({ right: -2, top: 0 });
    const markImg = image({ left: 0, top: 0, width: 24, height: 24 });
    const highlight = slotHighlight({ left: 0, right: 0, top: -4, bottom: -8, visible: false });
    const disc = themeImage("round", { horizontalCenter: 0, top: 0, width: side - 6, height: side - 6 });
    return {
      root: group(
        { width: side, height: side + 18, touchThrough: false },
        disc,
        icon,
        levelLab,
        highlight,
        markImg,
        iconDisplay,
      ),
      parts: { icon, levelLab, iconDisplay, markImg },
      states: { selected: [alter(highlight, { visible: true })] },
    };
  });
}

const mainItemSkin = itemSkin("TalentSkillItem", 100);
const smallItemSkin = itemSkin("TalentSkillSmallItem", 74);

/** A skill in the tree of its group. The main skill is larger. */
export class TalentSkillItem extends Button<PartsOf<typeof mainItemSkin>> {
  /**
   * The row shown last, or undefined while the place is empty.
   */
  uptemp: UpgradeTemp | undefined;

  constructor(
    private readonly tree: TalentTree,
    isMain: boolean,
  ) {
    super(isMain ? mainItemSkin : smallItemSkin);
  }

  show(row: UpgradeTemp | undefined, selected: boolean): void {
    const { icon, levelLab, markImg } = this.parts;
    const { tree } = this;
    this.uptemp = row;
    this.visible = row !== undefined;
    // An empty place is already hidden by now, so its parts may keep their old contents until the
    // next row arrives.
    if (!row) return;
    const level = tree.levelOf(row);
    const isOpen = tree.missing(row) === undefined;
    this.currentState = selected ? "selected" : "";
    icon.set({ source: tree.art.skill(row), filters: isOpen ? [] : [UIFilter.getDarkFilter()] });
    // A tree's art may have no marks; the source is then undefined, which also replaces the mark
    // of an earlier row.
    markImg.source = tree.art.mark?.(row);
    // Locked is tested first, so it wins over the level. With a top level of 10, an open skill at
    // 10 shows the text for the top, and one at 4 shows its name and level.
    if (!isOpen) levelLab.set({ text: Language.getString("public010"), textColor: colors.warning });
    else if (level >= row.maxgrade) levelLab.set({ text: Language.getString("public014"), textColor: colors.gain });
    else levelLab.set({ text: `${row.name} ${Language.getString("public105", level)}`, textColor: colors.text });
    showRedPoint(this, tree.canRaise(row).ok);
  }
}
