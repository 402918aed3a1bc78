/*
 * Builds the tower window, with level and time left above, the field in the middle and the hint
 * below. The frame's code puts floors and role into the ground at run time.
 */
import { FILL, group, row, skin, spacer } from "@/engine";
import { fullFrame } from "@/widgets/frame/FrameGroup";
import { countdown } from "@/widgets/kit/CountdownLabel";
import { caption, heading, ONE_LINE, page, pill, spacing } from "@/widgets/theme";

export const newClimbSkin = skin("NewClimbStairsFrame", () => {
  const levelTxt = heading(ONE_LINE);
  const timeLab = countdown("time_left", { endedKey: "public035" });
  // The towers stand on the ground and grow upwards, whatever becomes of the window's height.
  const ground = group({ left: 0, right: 0, bottom: 0, height: 0 });
  // In the ground's own coordinates 0 is ground level and up is negative: the lowest floor, 92
  // high, has its top at -92.
  const field = group(FILL, ground);
  const hintTxt = caption("newclimb_hint", { textAlign: "center" });
  const frameGroup = fullFrame(
    "newclimb_title",
    page({ gap: spacing.sm }, row(levelTxt, spacer(), pill(timeLab)), group({ flex: 1 }, field), hintTxt),
  );
  return { root: frameGroup, parts: { frameGroup, levelTxt, timeLab, field, ground, hintTxt } };
});
