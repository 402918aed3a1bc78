/*
 * Lays out the couple's page as a column: a stage that takes the spare height, the power, the
 * children's places and a panel at the foot. The stage holds two mirrored stands with the doors at
 * its edges. The panel holds two contents, `practice` for a couple and `alone` for a single
 * player, and `CpView` shows one and hides the other. Nothing here reads the game's state;
 * `CpView` fills the returned parts.
 */
import { frameBone } from "@/advance/shared/views/parts/skeletons";
import { childPlaces } from "@/child/views/family/ChildPlaces";
import { column, FILL, group, image, row, skin } from "@/engine";
import { centredPower } from "@/widgets/numbers/FightView";
import {
  bodyText,
  glassPanel,
  glow,
  ONE_LINE,
  outlinedText,
  pedestal,
  primaryButton,
  progressBar,
  secondaryButton,
  spacing,
  textSizes,
  valueText,
} from "@/widgets/theme";
import { FigureView } from "@/world/avatar/figures/FigureView";
import { coupleArt } from "../../coupleArt";

/** Where the two stand, from the middle of the page. */
export const APART = 92;
/**
 * The line of the feet above the bottom of the stage. Figures, pedestals and thread all hang on
 * it, so they move together.
 */
const FEET = 62;
const STAND = { width: 180, height: 400 };
const NAME = { ...ONE_LINE, maxWidth: 168, size: textSizes.body } as const;
const GROUND = { width: 200, height: 62 };
const BOND = 84;
const DOORS = { top: spacing.md, width: 72, gap: spacing.sm } as const;

/**
 * `side` is -1 for the left and 1 for the right. The middles stand at -92 and 92, 184 apart, so
 * two stands 180 wide leave a gap of 4 between them.
 */
function stand(side: number) {
  const figure = new FigureView();
  const nameTxt = outlinedText(NAME);
  const onlineTxt = outlinedText(ONE_LINE);
  const addImg = image({ horizontalCenter: 0, bottom: FEET + 96, source: coupleArt("add"), visible: false });
  // The pedestal's bottom is 62 - 62 / 2 = 31, which puts its middle at 62, right under the feet.
  const place = group(
    { ...STAND, horizontalCenter: side * APART, bottom: 0 },
    pedestal({ ...GROUND, horizontalCenter: 0, bottom: FEET - GROUND.height / 2 }),
    group({ horizontalCenter: 0, bottom: FEET, width: 0, height: 0 }, figure),
    addImg,
    column({ left: 0, right: 0, bottom: 0, gap: 0, align: "center" }, nameTxt, onlineTxt),
  );
  return { place, figure, nameTxt, onlineTxt, addImg };
}

export const cpViewSkin = skin("CpView", () => {
  const own = stand(-1);
  const partner = stand(1);
  const leftDoors = column({ ...DOORS, left: spacing.sm });
  const rightDoors = column({ ...DOORS, right: spacing.sm });
  const dayImg = image({ source: coupleArt("bond"), width: BOND, height: BOND });
  const timeTxt = outlinedText(ONE_LINE);
  const bond = column({ horizontalCenter: 0, top: spacing.md, gap: 0, align: "center" }, dayImg, timeTxt);
  // Groups without size serve as origins: `CpView` gives the thread's ends from the middle of the
  // foot line, and the fireworks from the middle of the stage.
  const threadGroup = group({ horizontalCenter: 0, bottom: FEET, width: 0, height: 0 });
  const effects = group({ horizontalCenter: 0, verticalCenter: 0, width: 0, height: 0 });
  // Later children lie above earlier ones: the thread passes behind the figures, and the effects
  // cover everything else.
  const stage = group(
    { flex: 1 },
    glow({ horizontalCenter: 0, bottom: 40, width: 420, height: 420 }),
    frameBone({ horizontalCenter: 0, bottom: 270 }),
    threadGroup,
    own.place,
    partner.place,
    bond,
    leftDoors,
    rightDoors,
    effects,
  );

  const capView = centredPower();
  const repairTxt = valueText({ flex: 1 });
  const repairBar = progressBar({ width: 440 });
  const practice = column({ gap: spacing.sm, align: "center" }, row({ alignSelf: "stretch" }, repairTxt), repairBar);
  const singleTxt = bodyText("cp_single", { textAlign: "center" });
  const inviteFriendBtn = secondaryButton("cp_invite_friend");
  const postBtn = primaryButton("cp_wall");
  const alone = column(
    { gap: spacing.md },
    singleTxt,
    row({ gap: spacing.lg, justify: "center" }, inviteFriendBtn, postBtn),
  );
  const foot = glassPanel({ minHeight: 104, justify: "center" }, practice, alone);
  // `hotArea` is the partner's whole stand, so a tap on the figure, the name or the plus picture
  // counts alike.
  return {
    root: column(
      { ...FILL, gap: spacing.sm, padding: { left: spacing.md, right: spacing.md, bottom: spacing.md } },
      stage,
      capView,
      childPlaces({ alignSelf: "center" }),
      foot,
    ),
    parts: {
      stage,
      threadGroup,
      effects,
      leftDoors,
      rightDoors,
      dayImg,
      timeTxt,
      capView,
      ownFigure: own.figure,
      roleNameTxt: own.nameTxt,
      ownOnlineTxt: own.onlineTxt,
      partnerFigure: partner.figure,
      partnerNameTxt: partner.nameTxt,
      partnerOnlineTxt: partner.onlineTxt,
      hotArea: partner.place,
      addImg: partner.addImg,
      practice,
      repairTxt,
      repairBar,
      alone,
      inviteFriendBtn,
      postBtn,
    },
  };
});
