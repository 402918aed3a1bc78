/*
 * Lays out the fight: a background over the whole window and, centred on it, a scene of fixed size
 * with both sides, their effects, the life panel and the result. Each side is a group that knows
 * the path of its own charge. The view adds the fighters to these groups and the numbers to the
 * effect layer, and reveals the result panel at the end.
 */
import { CENTER, COVER, column, FILL, Group, group, image, skin } from "@/engine";
import { bodyText, popupPanel, primaryButton, smallQuietButton, spacing, stamp, title } from "@/widgets/theme";
import { ShortTipsShow } from "@/widgets/tips/ShortTipsShow";
import { divineArt } from "../divineArt";
import { ChargingGroup } from "./ChargingGroup";
import { battleHpView } from "./DExpBattleHpView";

/**
 * The paths, grounds and tips below are given in points of this scene, so changing its size means
 * moving them too.
 */
const SCENE = { width: 540, height: 960 } as const;

export const battleSkin = skin("DExpBattleMainView", () => {
  const bgImg = image(COVER);
  const ownGroup = new ChargingGroup({
    home: { x: 74, y: 674 },
    clash: { x: 130, y: 440 },
    strike: { x: 200, y: 380 },
    bend: { x: 80, y: 470 },
  });
  // Its strike point lies further down and left than its clash point, because a side that charges
  // alone has to cover the whole way to the other.
  const foeGroup = new ChargingGroup({
    home: { x: 290, y: 310 },
    clash: { x: 210, y: 380 },
    strike: { x: 110, y: 480 },
    bend: { x: 190, y: 290 },
  });
  // All ten places of the legion lie on it.
  const ownGround = image(divineArt.battleground, { x: 22, y: 688 });
  // The boss's feet come to x 290 + 100 = 390, the middle of this ground: 246 + 288 / 2.
  const foeGround = image(divineArt.battleground, { x: 246, y: 396, width: 288, height: 208 });
  const hpView = battleHpView({ horizontalCenter: 0, top: 90 });
  const skillTxt = title({ horizontalCenter: 0, top: 190, wordWrap: false });
  // It has no offset of its own, so its points are those of the scene, and it follows both groups
  // in the scene to be drawn over the fighters.
  const effectLayer = new Group();
  const phantomTip = new ShortTipsShow().set({ x: 214, y: 520, includeInLayout: false });
  const jumpBtn = smallQuietButton("dexp_skip", { right: 20, bottom: 60 });
  const winImg = stamp("dexp_won", "jade");
  const loseImg = stamp("dexp_over", "grey");
  const resultTxt = bodyText({ textAlign: "center" });
  const okBtn = primaryButton("result_confirm");
  const resultGroup = popupPanel(
    { ...CENTER, width: 400, gap: spacing.lg, align: "center", visible: false },
    column({ align: "center" }, winImg, loseImg),
    resultTxt,
    okBtn,
  );
  // Later children cover earlier ones: grounds lie lowest, and the result panel comes last to lie
  // over everything.
  const scene = group(
    { ...CENTER, ...SCENE },
    foeGround,
    ownGround,
    ownGroup,
    foeGroup,
    effectLayer,
    phantomTip,
    hpView,
    skillTxt,
    jumpBtn,
    resultGroup,
  );
  return {
    root: group({ ...FILL, touchThrough: false }, bgImg, scene),
    parts: {
      bgImg,
      ownGroup,
      foeGroup,
      hpView,
      skillTxt,
      effectLayer,
      phantomTip,
      jumpBtn,
      winImg,
      loseImg,
      resultTxt,
      okBtn,
      resultGroup,
    },
  };
});
