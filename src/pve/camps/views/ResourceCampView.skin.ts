/*
 * Builds the page of a resource camp and holds two functions that bring its parts up to date. The
 * skin callback creates the widgets, lays them out in one column and hands back the root with the
 * parts the view may touch. showEntry and showNeed keep no state of their own: they set
 * visibility, text and price from their arguments, so the view has to call both again whenever the
 * camp's numbers change.
 */
import { Language } from "@/core/text/Language";
import { column, FILL, group, type PartsOf, row, skin } from "@/engine";
import { rewardStrip } from "@/widgets/items/RewardStrip";
import { costLine } from "@/widgets/kit/CostLine";
import { recommendCapView } from "@/widgets/numbers/RecommendCapView";
import {
  bodyText,
  caption,
  glassPanel,
  hint,
  linkButton,
  panel,
  primaryButton,
  quietButton,
  secondaryButton,
  sectionHeading,
  smallButton,
  spacing,
  stamp,
  title,
} from "@/widgets/theme";
import { foeStage } from "../../modes/floors/FoeStage";

/**
 * needGroup, privilegeTxt and sweepBtn start hidden, because whether they apply is known only
 * after the camp's data has been read.
 */
export const resourceCampSkin = skin("ResourceCampView", () => {
  const stepTxt = title({ textAlign: "center" });
  const bestTxt = hint({ textAlign: "center" });
  const scene = foeStage(FILL);
  const floorPanel = glassPanel({ horizontalCenter: 0, top: 0, padding: [spacing.xs, spacing.xl] }, stepTxt, bestTxt);

  const needTxt = bodyText({ wordWrap: false });
  const capView = recommendCapView();
  const growBtn = linkButton("challenge_grow");
  const needGroup = row({ justify: "center", gap: spacing.sm, visible: false }, needTxt, capView, growBtn);
  const privilegeTxt = hint({ textAlign: "center", visible: false });
  const goodsList = rewardStrip({ size: 66 });
  const bonusTxt = bodyText({ wordWrap: false });
  const petBtn = smallButton();
  const cost = costLine();
  const freeTxt = caption({ textAlign: "center" });
  const resetBtn = quietButton("camp_reset", { width: 116 });
  const sweepBtn = secondaryButton("campaign15", { width: 150, visible: false });
  const challengeBtn = primaryButton("37");
  const doneImg = stamp("tower_done");
  // The scene has flex 1 and takes the height left over by the rewards panel, the price row and
  // the buttons. The price row has a fixed height of 34, so switching between the price and the
  // free caption does not move the rest.
  const root = column(
    { ...FILL, padding: [spacing.md, spacing.lg], gap: spacing.sm },
    // The tallest guards reach up to the panel, which stays in front of them.
    group({ flex: 1, alignSelf: "stretch" }, scene, floorPanel),
    panel(
      sectionHeading("camp_floor_rewards"),
      goodsList,
      row({ justify: "center", gap: spacing.md }, bonusTxt, petBtn),
      needGroup,
      privilegeTxt,
    ),
    group({ height: 34 }, row({ horizontalCenter: 0, verticalCenter: 0 }, cost, freeTxt)),
    row({ justify: "center", gap: spacing.md }, resetBtn, sweepBtn, challengeBtn, doneImg),
  );
  return {
    root,
    parts: {
      stepTxt,
      bestTxt,
      scene,
      needTxt,
      capView,
      growBtn,
      needGroup,
      privilegeTxt,
      goodsList,
      bonusTxt,
      petBtn,
      cost,
      freeTxt,
      resetBtn,
      sweepBtn,
      challengeBtn,
      doneImg,
    },
  };
});

/** Says what the next visit takes: the first one of a climb is free, and none leads beyond the top floor. */
export function showEntry(
  { cost, freeTxt, challengeBtn, doneImg }: PartsOf<typeof resourceCampSkin>,
  { ticket, floor, top, returns }: { ticket: number | undefined; floor: number; top: number; returns?: boolean },
): void {
  // Floor 0 means that the climb has not begun. A return is free at whatever floor it happens, and
  // the next line gives it a text of its own.
  freeTxt.visible = floor === 0 || returns === true;
  freeTxt.text = Language.getString(returns ? "camp_free_return" : "camp_free");
  // This reads back the visibility set two lines above, so it must stay below it. A paid visit
  // costs one ticket, written as item id and count.
  cost.cost = freeTxt.visible ? "" : `${ticket},1`;
  // The test for top > 0 keeps a camp without a known top from counting as finished: with floor 0
  // and top 0 the button stays, with floor 30 and top 30 the stamp takes its place.
  doneImg.visible = top > 0 && floor >= top;
  challengeBtn.visible = !doneImg.visible;
}

/** Whoever climbs again is told of the first floor that is new to him, and not of the one that comes next. */
export function showNeed(
  { needGroup, needTxt, capView }: PartsOf<typeof resourceCampSkin>,
  best: number,
  power: number | undefined,
): void {
  // No power means nothing to recommend, so the whole row goes, together with its link. The two
  // lines below still run, and 0 stands in for the cap.
  needGroup.visible = power !== undefined;
  // It counts from the best floor, not the current one: with a best of 12 it names floor 13, even
  // just after a reset to the bottom.
  needTxt.text = Language.getString("camp_floor", best + 1);
  capView.cap = power ?? 0;
}
