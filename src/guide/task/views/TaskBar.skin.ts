/*
 * Builds the parts of the task bar and places them; TaskBar fills them through `parts` and decides
 * what is visible. Some parts share a place and have to take turns: idleTxt with goBtn, and the
 * reminder with the chapter line.
 */
import { FILL, group, row, skin } from "@/engine";
import { smallIcon } from "@/widgets/items/SmallIcon";
import {
  caption,
  checkBox,
  colors,
  glassPanel,
  goldPill,
  heading,
  hint,
  ONE_LINE,
  progressBar,
  redDot,
  smallPrimaryButton,
  spacing,
} from "@/widgets/theme";

/** Between the main bar and the trial, left of the skills. */
const PLACE = { left: 8, bottom: 134, width: 258, height: 88 };
/** In place of the chapter line, which the header repeats: above the bar are the trial and the chat strip. */
const REMINDER = { left: 6, top: 5, width: 176, height: 24, padding: [0, 8] } as const;
/** On the button that leads to the task. */
const MARK = { x: 216, y: 63, scaleX: 0.55, scaleY: 0.55 };
/**
 * The bar's 258 less 12 of padding and the button's 68 + 8 leaves 170, so a text ends 4 short of
 * the button.
 */
const TEXT_WIDTH = 166;
const LINE = { ...ONE_LINE, textAlign: "left", width: TEXT_WIDTH, alignSelf: "start" } as const;

export const taskBarSkin = skin("TaskBar", () => {
  const chapterTxt = heading({ ...LINE, size: 17, keepSpace: true });
  const descTxt = caption({ ...LINE, textColor: colors.text });
  const taskProgress = progressBar({ tone: "gold", labelled: false, width: 92, height: 10 });
  const rewardIcon = smallIcon({ scaleX: 0.75, scaleY: 0.75 });
  const rewardTxt = hint({ textColor: colors.textGold });
  const progressGroup = row({ gap: spacing.xs, height: 20 }, taskProgress, rewardIcon, rewardTxt);
  // With touchChildren off, a tap on a text or the progress bar counts for the panel, where
  // TaskBar listens for it.
  const contentGroup = glassPanel(
    { ...FILL, padding: [8, 12], gap: 3, touchThrough: false, touchChildren: false },
    chapterTxt,
    descTxt,
    progressGroup,
  );

  const autoTaskBtn = checkBox("task_auto", { right: 10, top: 8, scaleX: 0.8, scaleY: 0.8 });
  const autoDot = redDot();
  const goBtn = smallPrimaryButton("task_go", { right: 8, bottom: 8, width: 68, minWidth: 68 });

  // Takes the place of goBtn while the current task offers nothing to press.
  const idleTxt = hint("task_idling", {
    ...ONE_LINE,
    right: 8,
    bottom: 10,
    width: 68,
    textColor: colors.gain,
    touchEnabled: false,
  });
  // Empty except while the loop has a lesson, when TaskBar puts the arrow in. It lies over goBtn,
  // so it must let touches through to the button.
  const goMark = group({ ...MARK, touchEnabled: false, touchChildren: false });

  const reminderTxt = caption({ ...ONE_LINE, flex: 1, textColor: colors.textGold });
  const reminderGroup = goldPill({ ...REMINDER, visible: false }, reminderTxt);
  return {
    root: group(PLACE, contentGroup, autoTaskBtn, autoDot, goBtn, idleTxt, goMark, reminderGroup),
    parts: {
      contentGroup,
      chapterTxt,
      descTxt,
      progressGroup,
      taskProgress,
      rewardIcon,
      rewardTxt,
      autoTaskBtn,
      autoDot,
      goBtn,
      goMark,
      idleTxt,
      reminderGroup,
      reminderTxt,
    },
  };
});
