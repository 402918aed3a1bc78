/*
 * Lays out the talent page from top to bottom: the list of cards with the help button, the tree of
 * skills, a panel with two columns of text, and a foot with tip, cost, button and stamp. The tree
 * takes the height that the others leave.
 */
import { COVER, column, FILL, group, image, list, type PartsOf, row, skin } from "@/engine";
import { sceneryName } from "@/widgets/frame/sceneryName";
import { costLine } from "@/widgets/kit/CostLine";
import { caption, footer, heading, helpButton, insetPanel, page, primaryButton, spacing, stamp } from "@/widgets/theme";
import { phantomArt } from "../../phantomArt";
import { PhantomTalentCarditem } from "./PhantomTalentCarditem";
import { PhantomTalentSkillItem, PhantomTalentSkillSmallItem } from "./PhantomTalentSkillItem";

/** The places of the skills round the main one, and of the links between them. */
const PLACES = [
  { horizontalCenter: 0, verticalCenter: -10 },
  ...[-150, 150].flatMap((x) => [-118, -6, 106].map((y) => ({ horizontalCenter: x, verticalCenter: y }))),
] as const;

export const talentViewSkin = skin("PhantomTalentView", () => {
  const bgImg = image({ ...COVER, source: sceneryName("phantom_skills") });
  const itemList = list({ renderer: PhantomTalentCarditem, horizontal: true, requireSelection: true, gap: spacing.sm });
  const helpBtn = helpButton();
  // The first place, in the middle, gets the large button and the other six the small one. The
  // places run down the left side and then down the right, so items 1 to 3 stand at x -150 and
  // items 4 to 6 at x 150.
  const skillItems = PLACES.map((place, index) =>
    (index === 0 ? new PhantomTalentSkillItem() : new PhantomTalentSkillSmallItem()).set(place),
  );
  const links = image({ horizontalCenter: 0, verticalCenter: -8, source: phantomArt("links") });
  // The links come first, so that the skills are drawn over them.
  const tree = group({ flex: 1 }, links, ...skillItems);
  const [currTitle, nextTitle] = [heading(), heading()];
  const [currLab, nextLab] = [caption(), caption()];
  const tipLab = caption({ textAlign: "center" });
  // A fixed height keeps long texts from squeezing the tree above.
  const panel = insetPanel(
    { height: 152 },
    row(
      { gap: spacing.md, align: "start" },
      column({ flex: 1, gap: spacing.xs }, currTitle, currLab),
      column({ flex: 1, gap: spacing.xs }, nextTitle, nextLab),
    ),
  );
  const needGroup = costLine();
  const upgradeBtn = primaryButton("public155");
  const maxImg = stamp("public014", "jade", { alignSelf: "center" });
  // The foot has a fixed height as well and centres what it holds, so hiding one of its parts does
  // not move the tree.
  return {
    root: group(
      FILL,
      bgImg,
      page(
        { gap: spacing.sm },
        row({ justify: "between" }, itemList, helpBtn),
        tree,
        panel,
        column({ height: 96, gap: spacing.xs, justify: "center" }, tipLab, needGroup, footer(upgradeBtn), maxImg),
      ),
    ),
    parts: {
      itemList,
      helpBtn,
      skillItems,
      currTitle,
      currLab,
      nextTitle,
      nextLab,
      tipLab,
      needGroup,
      upgradeBtn,
      maxImg,
    },
  };
});

export type TalentViewParts = PartsOf<typeof talentViewSkin>;
