import { column, group, row, skin, spacer } from "@/engine";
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
  pill,
  progressBar,
  redDot,
  smallPrimaryButton,
  spacing,
} from "@/widgets/theme";

const WIDTH = 246;
/** Clear of the main bar and its experience line. */
const BOTTOM = 136;
const LEFT_LINE = { ...ONE_LINE, textAlign: "left" } as const;

export const taskBarSkin = skin("TaskBar", () => {
  const chapterTxt = heading({ ...LEFT_LINE, size: 17 });
  const descTxt = caption({ ...LEFT_LINE, textColor: colors.text });
  const taskProgress = progressBar({ tone: "gold", labelled: false, height: 8, flex: 1 });
  const rewardIcon = smallIcon({ width: 20, height: 20 });
  const rewardTxt = hint({ textColor: colors.textGold });
  const progressGroup = row(
    { gap: spacing.xs, height: 20 },
    taskProgress,
    spacer({ maxWidth: 4 }),
    rewardIcon,
    rewardTxt,
  );
  const contentGroup = glassPanel(
    { padding: [8, 12], gap: 3, touchThrough: false },
    chapterTxt,
    descTxt,
    progressGroup,
  );

  const autoTaskBtn = checkBox("task_auto", { scaleX: 0.85, scaleY: 0.85 });
  const autoDot = redDot();
  const autoGroup = group(pill({ height: 34, padding: [0, 10] }, autoTaskBtn), autoDot);
  const goBtn = smallPrimaryButton("task_go");

  const reminderTxt = caption();
  const reminderGroup = goldPill({ visible: false, alignSelf: "start" }, reminderTxt);

  const actions = row({ height: 44, align: "end" }, autoGroup, spacer(), goBtn);
  return {
    root: column({ left: 10, bottom: BOTTOM, width: WIDTH, gap: spacing.xs }, reminderGroup, actions, contentGroup),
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
      reminderGroup,
      reminderTxt,
    },
  };
});
