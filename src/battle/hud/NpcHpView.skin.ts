/*
 * Lays out the boss bar: head, name plate, layered life bar, marks, buttons and a column for
 * panels that are added later. Children are listed in drawing order, so the well lies under the
 * bar and the head covers the well's left end. NpcHpView fills the parts with pictures and texts
 * and plays show_mc when the bar appears.
 */
import { column, group, image, Shape, skin, timeline, track } from "@/engine";
import { goldPill, outlinedText, roundButton } from "@/widgets/theme";
import { HpLayers } from "./HpLayers";
import { hpBarArt } from "./hudArt";

/** Clear of the top bar. */
export const USUAL_TOP = 88;

const HEAD = { x: 35, y: 36, radius: 32 };
/**
 * The square round the head's circle: 64 by 64, with its corner at 3, 4.
 */
const HEAD_BOX = { x: HEAD.x - HEAD.radius, y: HEAD.y - HEAD.radius, width: 2 * HEAD.radius, height: 2 * HEAD.radius };

const NAME_PLATE = { x: 48, y: 2, width: 364, height: 28, padding: { left: 32, right: 16 }, justify: "start" } as const;

export const npcHpSkin = skin("NpcHpView", () => {
  const bar = new HpLayers().set({ x: 72, y: 36 });
  const headMask = new Shape().circle(HEAD.x, HEAD.y, HEAD.radius).fill(0);
  const headIcon = image({ ...HEAD_BOX, mask: headMask });
  // Fills the same square as the head but without the mask. NpcHpView gives a picture to the title
  // or to the head, not to both.
  const titleImg = image(HEAD_BOX);
  const nameTxt = outlinedText({ size: 19, bold: true, textColor: 0xffe2a8, wordWrap: false });
  const foibleImg = image({ width: 40, height: 26 });
  const godForceImg = image({ width: 40, height: 26 });
  const atkMark = image(hpBarArt("hp_attack"));
  // The group carries visibility and taps, while the mark inside it is what pulses, so the zoom
  // leaves the group's own size alone.
  const atkEffGroup = group({ x: 42, y: 44, width: 32, height: 32, visible: false }, atkMark);
  const rewardBtn = image(hpBarArt("hp_reward"), { x: 380, y: -10 });
  const boxBtn = roundButton(hpBarArt("hp_reward"), { right: 0, y: 112 });
  const panels = column({ x: 0, y: 80, gap: 4 });
  // headMask is a child here too, so that it moves together with the icon it cuts.
  const content = group(
    { width: 424, height: 74 },
    // As long as the bar, so that the titles of those who pass behind it are not read with the name.
    goldPill(NAME_PLATE, nameTxt, foibleImg, godForceImg),
    image(hpBarArt("hp_well"), { x: 52, y: 31 }),
    bar,
    image(hpBarArt("hp_head_bg"), { x: -3, y: -2 }),
    headIcon,
    headMask,
    titleImg,
    atkEffGroup,
    rewardBtn,
    boxBtn,
    panels,
  );
  // Moves the content and not the root, whose top can then be set without disturbing the
  // animation.
  const show_mc = timeline(
    track(content, (tween) => tween.set({ alpha: 0, shiftY: -24 }).to({ alpha: 1, shiftY: 0 }, 240)),
  );
  return {
    root: group({ top: USUAL_TOP, horizontalCenter: 0 }, content),
    parts: {
      bar,
      headIcon,
      titleImg,
      nameTxt,
      foibleImg,
      godForceImg,
      atkEffGroup,
      atkMark,
      rewardBtn,
      boxBtn,
      panels,
      show_mc,
    },
  };
});
