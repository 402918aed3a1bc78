/*
 * Lays out the jade pool's page: the tree with its gauge and stage markers, the leading player's
 * panel, and the cost above two buttons. It builds fixed parts without any game data;
 * LingXiaoYaoChiView fills them, sets the height of the water and moves the markers. The sizes
 * below tie the two together, as the view reads the gauge's height and bottom back from the parts.
 */
import { sequence } from "@/core/utils/lists";
import { column, FILL, group, image, type PartsOf, row, skin, spacer } from "@/engine";
import { personHead } from "@/social/people/personHead";
import { costLine } from "@/widgets/kit/CostLine";
import { countdown } from "@/widgets/kit/CountdownLabel";
import {
  caption,
  colors,
  footer,
  glassPanel,
  heading,
  helpButton,
  ONE_LINE,
  outlinedText,
  page,
  pill,
  primaryButton,
  roundButton,
  secondaryButton,
  spacing,
  themeImage,
} from "@/widgets/theme";

/**
 * Markers are built before the number of stages is known, and the view hides the surplus. A stage
 * beyond the tenth would get no marker, so raise this along with the config.
 */
const MOST_STAGES = 10;
/**
 * The gauge takes 440 of this height and stands 8 above its foot, which leaves 32 free over it.
 */
const STAGE = 480;
const GAUGE = { width: 18, height: 440, left: 8, bottom: 8 } as const;
const PEACH = 34;

const picture = (name: string): string => `jade_pool_json.${name}_png`;

/** The threshold of a stage, at its height beside the gauge. */
function marker() {
  // The peach takes touches because the view opens the stage rewards from it.
  const peach = image(picture("peach"), { width: PEACH, height: PEACH, touchEnabled: true });
  const scoreLab = outlinedText(ONE_LINE);
  // The left edge comes to 8 + 18 = 26, right beside the gauge. The bottom is missing here because
  // it depends on the number of stages, and the view sets it.
  return { peach, scoreLab, line: row({ left: GAUGE.left + GAUGE.width, gap: 2 }, peach, scoreLab) };
}

export const poolSkin = skin("LingXiaoYaoChiView", () => {
  const markers = sequence(MOST_STAGES).map(marker);
  // Pinned to the bottom with no height, so it grows upwards as the view sets its height.
  const water = themeImage("fill_jade", { left: 3, right: 3, bottom: 3, height: 0 });
  // The track comes before the water so that the water is drawn over it.
  const gauge = group(GAUGE, themeImage("track", FILL), water);
  const curScroleLab = heading(ONE_LINE);
  const timeLab = countdown("rank_ends_in", { endedKey: "yunyou03" });
  const rankBtn = roundButton(picture("rank"), "rank_enter");
  const boxBtn = roundButton(picture("box"), "familytree01");
  const chest = boxBtn.parts.picture;
  // While it can be opened, it shakes about its middle.
  chest.set({ anchorOffsetX: chest.width / 2, anchorOffsetY: chest.height / 2 });
  const helpBtn = helpButton();
  const playerHead = personHead({ size: 60 });
  const nameLab = heading(ONE_LINE);
  const scoreLab = caption({ textColor: colors.textGold });
  const familyLab = caption();
  const infoGroup = column({ gap: 2 }, row(nameLab, spacer(), scoreLab), familyLab);
  const noneLab = heading();
  // Holds both infoGroup and noneLab; the view shows one of them, depending on whether anyone
  // leads the list.
  const first = column({ flex: 1, gap: 2 }, caption("rank_first"), infoGroup, noneLab);
  const cost = costLine();
  const getBtn = secondaryButton("yc_4");
  const mainBtn = primaryButton("yc_3");
  const root = page(
    { gap: spacing.sm },
    group(
      { height: STAGE },
      image(picture("tree"), { right: 0, bottom: 0 }),
      gauge,
      ...markers.map(({ line }) => line),
      column({ right: 0, top: 0, gap: spacing.sm, align: "center" }, rankBtn, boxBtn),
      column({ horizontalCenter: 40, top: 0, align: "center", gap: 2 }, pill(curScroleLab), timeLab),
      helpBtn.set({ right: 76, top: 0 }),
    ),
    glassPanel({ padding: spacing.md }, row({ gap: spacing.md }, playerHead, first)),
    spacer(),
    cost,
    footer(getBtn, mainBtn),
  );
  return {
    root,
    parts: {
      gauge,
      water,
      markers,
      curScroleLab,
      timeLab,
      rankBtn,
      boxBtn,
      helpBtn,
      playerHead,
      infoGroup,
      nameLab,
      scoreLab,
      familyLab,
      noneLab,
      cost,
      getBtn,
      mainBtn,
    },
  };
});

export type PoolParts = PartsOf<typeof poolSkin>;
