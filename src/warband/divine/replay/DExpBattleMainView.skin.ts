import { CENTER, COVER, column, FILL, Group, group, image, skin } from "@/engine";
import { bodyText, glassPanel, primaryButton, smallQuietButton, spacing, stamp, title } from "@/widgets/theme";
import { ChargingGroup } from "./ChargingGroup";
import { battleHpView } from "./DExpBattleHpView";

const SCENE = { width: 540, height: 960 } as const;

export const battleSkin = skin("DExpBattleMainView", () => {
  const bgImg = image(COVER);
  const ownGroup = new ChargingGroup({
    home: { x: 34, y: 537 },
    clash: { x: 135, y: 408 },
    strike: { x: 240, y: 350 },
    bend: { x: 75, y: 450 },
  });
  const foeGroup = new ChargingGroup({
    home: { x: 362, y: 298 },
    clash: { x: 260, y: 380 },
    strike: { x: 160, y: 460 },
    bend: { x: 240, y: 280 },
  });
  const hpView = battleHpView({ horizontalCenter: 0, top: 90 });
  const skillTxt = title({ horizontalCenter: 0, top: 190, wordWrap: false });
  const effectLayer = new Group();
  const jumpBtn = smallQuietButton("dexp_skip", { right: 20, bottom: 60 });
  const winImg = stamp("dexp_won", "jade");
  const loseImg = stamp("dexp_over", "grey");
  const resultTxt = bodyText({ textAlign: "center" });
  const okBtn = primaryButton("result_confirm");
  const resultGroup = glassPanel(
    { ...CENTER, width: 380, padding: spacing.xl, gap: spacing.lg, align: "center", visible: false },
    column({ align: "center" }, winImg, loseImg),
    resultTxt,
    okBtn,
  );
  const scene = group({ ...CENTER, ...SCENE }, ownGroup, foeGroup, effectLayer, hpView, skillTxt, jumpBtn, resultGroup);
  return {
    root: group({ ...FILL, touchThrough: false }, bgImg, scene),
    parts: {
      bgImg,
      ownGroup,
      foeGroup,
      hpView,
      skillTxt,
      effectLayer,
      jumpBtn,
      winImg,
      loseImg,
      resultTxt,
      okBtn,
      resultGroup,
    },
  };
});
