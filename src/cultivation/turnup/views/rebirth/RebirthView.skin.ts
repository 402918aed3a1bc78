/*
 * Lays out the rebirth page: a stage that takes the free height, and a panel of fixed height below
 * it for the tasks or the top summary. The children of the stage overlap in the order given, so
 * the figure stands in front of the pedestal and the break button lies over the rest. Several
 * groups are empty here and serve as places where RebirthView adds the circle, the effects, the
 * figure and the tools.
 */
import { CENTER, column, FILL, group, image, list, row, scroller, skin } from "@/engine";
import { BonesDisplay } from "@/widgets/bones/BonesDisplay";
import { effectButton } from "@/widgets/buttons/SimpleEffectBtn";
import { NumberView } from "@/widgets/numbers/NumberView";
import { topSummary } from "@/widgets/rows/topSummary";
import { banner, heading, ONE_LINE, page, panel, pedestal, roundButton, spacing } from "@/widgets/theme";
import { turnupPicture } from "../../turnupArt";
import { RebirthTaskItem } from "./RebirthTaskItem";

const CIRCLE = 330;
/**
 * Fixed, so that the panel keeps its height when the task list gives way to the summary.
 */
const TASKS_HEIGHT = 268;
/**
 * Shared by the left and right columns, which therefore start at the same height.
 */
const SIDE = { top: spacing.sm, gap: spacing.sm };
/** It points at the button of the first task. */
const GUIDE = { right: 82, bottom: 0, width: 0, height: 0, touchEnabled: false };

export const rebirthViewSkin = skin("RebirthView", () => {
  const nameTxt = heading(ONE_LINE);
  // Has the same size and centre as `points`, so that the circle drawn into that group fits this
  // picture.
  const circleBg = image({ ...CENTER, width: CIRCLE, height: CIRCLE });
  const points = group({ ...CENTER, width: CIRCLE, height: CIRCLE });
  // A centre point without size around which the effect plays. RebirthView listens for taps on the
  // group as a whole, so its children need none of their own.
  const breakEffects = group({ ...CENTER, width: 0, height: 0, touchChildren: false });
  // The figure hangs on a point 30 above the bottom, which falls within the pedestal, as that
  // spans 10 to 74.
  const personGroup = group({ horizontalCenter: 0, bottom: 30, width: 0, height: 0 });
  // Hidden at first, so that it does not appear before RebirthView has checked that a rebirth is
  // possible.
  const breakBtn = effectButton("turnup_break", { horizontalCenter: 0, bottom: 6, visible: false });
  const stepIcon = image({ width: 64, height: 64 });
  const stepNum = new NumberView();
  const numGroup = row({ gap: 2, justify: "center" }, stepNum, image(turnupPicture("turn")));
  const stepGroup = column({ ...SIDE, left: 0, width: 70, align: "center" }, stepIcon, numGroup);
  const lvBtn = roundButton(turnupPicture("stages"), "turnup_stages");
  const fucBtn = roundButton(turnupPicture("gifts"), "turnup_gifts");
  const previewBtn = roundButton(turnupPicture("preview"), "turnup_preview");
  const shenshiBtn = roundButton(turnupPicture("god"), "turnup_god");
  const giftBtn = roundButton(turnupPicture("pack"), "turnup_pack");
  const tools = column({ ...SIDE, right: 0 }, previewBtn, fucBtn, lvBtn, shenshiBtn, giftBtn);
  /** For the buttons of other features. */
  const guestTools = column({ gap: spacing.sm, left: 0, bottom: spacing.sm });
  const guideArrow = new BonesDisplay();
  const taskList = list({ renderer: RebirthTaskItem, gap: spacing.sm });
  // Shares its group with `topGroup`; RebirthView shows one or the other.
  const tasks = scroller(FILL, taskList);
  const { topAttrs, topGroup } = topSummary("turnup_top");
  const stage = group(
    { flex: 1 },
    circleBg,
    points,
    pedestal({ horizontalCenter: 0, bottom: 10, width: 240, height: 64 }),
    breakEffects,
    personGroup,
    row({ horizontalCenter: 0, top: 0 }, banner(nameTxt)),
    stepGroup,
    tools,
    guestTools,
    group(GUIDE, guideArrow),
    breakBtn,
  );
  // `stage` is handed out as well because RebirthView adds the view of a sealed function to it, on
  // top of the children given here.
  return {
    root: page(
      { gap: spacing.sm, padding: [spacing.sm, spacing.lg] },
      stage,
      panel(group({ height: TASKS_HEIGHT }, tasks, topGroup)),
    ),
    parts: {
      nameTxt,
      circleBg,
      points,
      personGroup,
      breakEffects,
      breakBtn,
      stepIcon,
      stepNum,
      stepGroup,
      lvBtn,
      fucBtn,
      previewBtn,
      shenshiBtn,
      giftBtn,
      guestTools,
      guideArrow,
      taskList,
      tasks,
      topAttrs,
      topGroup,
      stage,
    },
  };
});
