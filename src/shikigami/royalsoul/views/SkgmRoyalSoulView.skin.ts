/*
 * Builds the page of the royal soul from top to bottom: the strip of slots, the list of skills,
 * the stage with a skill amid its parts, and the bench with buttons and item sources. It only lays
 * things out; SkgmRoyalSoulView fills the returned parts and decides which of them are visible.
 * The stage takes the height that the others leave.
 */
import { JumpDescItem } from "@/advance/shared/views/parts/growthRows";
import { CENTER, COVER, column, FILL, group, image, list, row, scroller, skin } from "@/engine";
import { loopingEffect } from "@/widgets/effects/LoopingEffect";
import { iconView } from "@/widgets/items/BaseIconView";
import { centredPower } from "@/widgets/numbers/FightView";
import { coolingCircle } from "@/widgets/progress/CoolingCircle";
import {
  caption,
  colors,
  footer,
  goldPanel,
  heading,
  insetPanel,
  outlinedText,
  page,
  primaryButton,
  spacing,
  stamp,
} from "@/widgets/theme";
import { widgetArt } from "@/widgets/widgetArt";
import { ELEMENT_RING } from "../royalSoulArt";
import { SkgmEquipFightView } from "./SkgmEquipFightView";
import { SkgmRoyalSoulItem } from "./SkgmRoyalSoulItem";
import { SkgmRoyalSoulPartItem } from "./SkgmRoyalSoulPartItem";

/**
 * Sets both how many places are made and the angle between them, 360 / 8 = 45 degrees.
 */
const PARTS = 8;
/**
 * Half the width and height of the ellipse on which the middles of the parts lie. With parts of 66
 * it reaches 190 + 33 = 223 to the side and 132 + 33 = 165 up or down, just within the halves of
 * equipGroup, 230 and 168.
 */
const RING = { x: 190, y: 132 } as const;
const GAUGE = { width: 152, height: 152 } as const;
/** Widens a light to run along the rim of the gauge. */
const FULL_GAUGE = { scaleX: 1.75, scaleY: 1.75 } as const;
/**
 * Leaves (152 - 118) / 2 = 17 of the gauge free on each side, where its ring can be seen.
 */
const SKILL = { width: 118, height: 118 } as const;
const RING_MIDDLE = ELEMENT_RING / 2;
/**
 * The anchor lies in the middle of the picture, which the view's endless turn needs: it rotates
 * about that point and not about a corner. As x and y equal the anchor offsets, 100 each, the
 * picture still fills its group exactly.
 */
const RING_PICTURE = {
  width: ELEMENT_RING,
  height: ELEMENT_RING,
  x: RING_MIDDLE,
  y: RING_MIDDLE,
  anchorOffsetX: RING_MIDDLE,
  anchorOffsetY: RING_MIDDLE,
};
/**
 * Fixed, so that the stage above keeps its size while the view shows and hides what is in the
 * bench.
 */
const BENCH_HEIGHT = 138;

/** The parts stand round their skill, clockwise from the top. */
function partPlace(index: number) {
  // Index 0 gives (0, -132), the top; index 1 gives (134, -93); index 2 gives (190, 0), the right
  // side. The minus sign on the cosine puts the first part above the middle.
  const angle = (2 * Math.PI * index) / PARTS;
  return {
    horizontalCenter: Math.round(RING.x * Math.sin(angle)),
    verticalCenter: -Math.round(RING.y * Math.cos(angle)),
  };
}

export const royalSoulSkin = skin("SkgmRoyalSoulView", () => {
  const bgIcon = image(COVER);
  const outFightView = new SkgmEquipFightView();
  const suitList = list({ renderer: SkgmRoyalSoulItem, horizontal: true, requireSelection: true, gap: spacing.sm });
  const emptyTxt = caption("shikigami_soul_empty", { textAlign: "center" });

  const upgradeEff = loopingEffect({ ...CENTER, ...FULL_GAUGE });
  const ringImg = image("", RING_PICTURE);
  const proBar = coolingCircle(image(widgetArt("ring_fill"), GAUGE));
  const skillIcon = iconView({ ...CENTER, ...SKILL });
  const stepLab = outlinedText({ horizontalCenter: 0, bottom: 12, wordWrap: false, textColor: colors.textGold });
  // The gauge, the icon and the label form one target for a tap, which the view binds to the tip
  // of the skill.
  const skillGroup = group(
    { ...CENTER, ...GAUGE, touchThrough: false },
    image(widgetArt("ring_track"), GAUGE),
    proBar,
    skillIcon,
    stepLab,
  );
  // The order matters: the view gives the part at index n of a skill to the item at index n.
  const partItems = Array.from({ length: PARTS }, (_, index) => new SkgmRoyalSoulPartItem().set(partPlace(index)));
  const equipGroup = group(
    { horizontalCenter: 0, top: 0, width: 460, height: 336 },
    group({ ...CENTER, width: ELEMENT_RING, height: ELEMENT_RING }, ringImg),
    skillGroup,
    upgradeEff,
    ...partItems,
  );
  const power = centredPower({ horizontalCenter: 0, bottom: -8 });
  const stage = group({ flex: 1 }, equipGroup, power);

  const oneKeyBtn = primaryButton("shikigami114");
  const suitUpBtn = primaryButton("shikigami181");
  const jumpList = list({ renderer: JumpDescItem, horizontal: true, gap: spacing.lg });
  const fromGroup = goldPanel({ gap: spacing.xs }, heading("output04"), scroller(jumpList));
  const maxLab = stamp("public014", "jade");
  const bench = column(
    { height: BENCH_HEIGHT, gap: spacing.sm, justify: "center" },
    fromGroup,
    footer(suitUpBtn, oneKeyBtn, maxLab),
  );
  return {
    root: group(
      FILL,
      bgIcon,
      page(
        { gap: spacing.sm },
        outFightView,
        insetPanel({ padding: 6 }, row({ justify: "center" }, suitList), emptyTxt),
        stage,
        bench,
      ),
    ),
    parts: {
      bgIcon,
      outFightView,
      suitList,
      emptyTxt,
      stage,
      equipGroup,
      upgradeEff,
      ringImg,
      proBar,
      skillIcon,
      skillGroup,
      stepLab,
      partItems,
      power,
      oneKeyBtn,
      suitUpBtn,
      fromGroup,
      maxLab,
      jumpList,
    },
  };
});
