/*
 * Builds the page of a talent tree: scenery, a row of groups with a help button, the skills with
 * their links, a panel comparing two levels, and the controls for raising a skill. What belongs to
 * one tree comes in through `tree`, whose pictures are read while the skin is built, so each tree
 * needs its own skin. Texts, the emblem and the visibility of the lower parts are left for the
 * view to fill in.
 */
import { COVER, column, FILL, group, image, list, type PartsOf, row, skin } from "@/engine";
import { costLine } from "@/widgets/kit/CostLine";
import { caption, footer, heading, helpButton, insetPanel, page, primaryButton, spacing, stamp } from "@/widgets/theme";
import { TalentGroupItem } from "./TalentGroupItem";
import { TalentSkillItem } from "./TalentSkillItem";
import type { TalentTree } from "./TalentTree";

/** The places of the skills round the main one, and of the links between them. */
const PLACES = [
  { horizontalCenter: 0, verticalCenter: -10 },
  ...[-150, 150].flatMap((x) => [-118, -6, 106].map((y) => ({ horizontalCenter: x, verticalCenter: y }))),
] as const;

export const talentTreeSkin = (id: string, tree: TalentTree) =>
  skin(id, () => {
    const bgImg = image({ ...COVER, source: tree.art.scenery });
    // Binds the tree into a renderer class, since the list is handed a class and not a finished
    // item.
    class GroupItem extends TalentGroupItem {
      constructor() {
        super(tree);
      }
    }
    // Four cards leave room for the help.
    const itemList = list({ renderer: GroupItem, horizontal: true, requireSelection: true, gap: spacing.xs });
    const helpBtn = helpButton();
    // Index 0 is the main skill in the middle; 1 to 3 run down the left column and 4 to 6 down the
    // right. The view pairs items with `skillsOf` by index, so this order has to match that one.
    const skillItems = PLACES.map((place, index) => new TalentSkillItem(tree, index === 0).set(place));
    const links = image({ horizontalCenter: 0, verticalCenter: -8, source: tree.art.links });
    const emblemImg = image({ horizontalCenter: 0, verticalCenter: -20 });
    // Links and emblem come before the skills so that they are drawn beneath them.
    const branches = group({ flex: 1 }, links, emblemImg, ...skillItems);
    const [currTitle, nextTitle] = [heading(), heading()];
    const [currLab, nextLab] = [caption(), caption()];
    const nextGroup = column({ flex: 1, gap: spacing.xs }, nextTitle, nextLab);
    const tipLab = caption({ textAlign: "center" });
    const panel = insetPanel(
      { height: 152 },
      row({ gap: spacing.md, align: "start" }, column({ flex: 1, gap: spacing.xs }, currTitle, currLab), nextGroup),
    );
    const needGroup = costLine();
    const upgradeBtn = primaryButton("public155");
    const maxImg = stamp("public014", "jade", { alignSelf: "center" });
    return {
      root: group(
        FILL,
        bgImg,
        page(
          { gap: spacing.sm },
          row({ justify: "between" }, itemList, helpBtn),
          branches,
          panel,
          column({ height: 96, gap: spacing.xs, justify: "center" }, tipLab, needGroup, footer(upgradeBtn), maxImg),
        ),
      ),
      parts: {
        emblemImg,
        itemList,
        helpBtn,
        skillItems,
        currTitle,
        currLab,
        nextGroup,
        nextTitle,
        nextLab,
        tipLab,
        needGroup,
        upgradeBtn,
        maxImg,
      },
    };
  });

export type TalentTreeParts = PartsOf<ReturnType<typeof talentTreeSkin>>;
