/*
 * Draws four animated decorations for the gallery, a title, a head, a head frame and a chat frame,
 * as lists of frames filed as strips. Three are drawn by one helper around a centred origin, while
 * the head frame lays a ready-made sweep of light over a still ring. The export asks EffectData
 * for each key, so the strips lie where a decoration with this id is looked up.
 */
import { DecorationType } from "@/core/player/DecorationType";
import { Sex } from "@/core/utils/StringConst";
import { EffectData } from "@/widgets/effects/EffectData";
import { colors } from "@/widgets/theme/tokens";
import { animate, FULL_TURN } from "../art/effects/animate";
import { borderSweep } from "../art/effects/borderSweep";
import { metal } from "../art/gradients";
import { glint } from "../art/ornaments";
import { atResolution, type Picture, picture, place } from "../art/picture";
import { ribbon } from "../art/recipes/badge";
import { circle, type Markup, path } from "../art/svg";
import { defineContent } from "../build/defineContent";
import { dollPortrait } from "../world/doll/pictures";
import { ANIMATED_GALLERY_ID } from "./galleryId";

/**
 * Shared by the drawn strips and the border sweep, so all four loops have the same number of
 * frames.
 */
const FRAMES = 10;

/** As sharp as the still pictures beside which they are worn. */
function worn(width: number, height: number, draw: (time: number) => Markup): Picture[] {
  return animate(width, height, FRAMES, draw).map((frame) => atResolution(frame, 2));
}

/**
 * The size swings between 1 and 9 and so never reaches zero. Adding 0.5 to the time shifts it by
 * half a turn: one glint is largest while the other is smallest.
 */
const twinkle = (x: number, y: number, time: number) => glint(x, y, 5 + 4 * Math.sin(time * FULL_TURN));

/** Name plates expect 20 pixels of room below an animated title. */
const title = worn(160, 60, (time) => [
  place(ribbon("九天至尊", "violet"), 0, -8),
  twinkle(-52, -18, time),
  twinkle(50, 2, time + 0.5),
]);

/**
 * Dividing 72 by the portrait's width makes it fill the frame's width, whatever size it was drawn
 * at.
 */
const head = worn(72, 72, (time) => {
  const portrait = dollPortrait(Sex.GIRL);
  return [place(portrait, 0, 0, 72 / portrait.width), twinkle(18, -16, time)];
});

/**
 * Here the origin is the corner, so the centre is 48, half of 96. A radius of 44 on a width of 88
 * makes the sweep's path a circle.
 */
const headFrame = borderSweep("cyan", { width: 88, radius: 44, frames: FRAMES }).map((lights) =>
  picture(96, 96, () => [
    circle(48, 48, 37.5, { fill: "none", stroke: metal("cyan"), strokeWidth: 4 }),
    place(lights, 48, 48),
  ]),
);

/**
 * Coordinates run from the centre; the tail's tip at -78 stays 2 inside the left edge at -80.
 */
const chatFrame = worn(160, 80, (time) => [
  path("M-58-36H64Q76-36 76-24V24Q76 36 64 36H-58Q-70 36-70 24V-6L-78-14L-70-20V-24Q-70-36-58-36Z", {
    fill: colors.panelTop,
    stroke: colors.gold,
    strokeWidth: 2,
  }),
  twinkle(68, -30, time),
  twinkle(-62, -30, time + 0.5),
]);

/**
 * Sex is passed for the head alone; the two frames are filed without one.
 */
const feature = (type: number, sex?: number) => EffectData.getEffectFeature(type, ANIMATED_GALLERY_ID, sex);

/** The gallery's animated title, head, head frame and chat frame. */
export default defineContent({
  strips: {
    [EffectData.getEffectAppell(ANIMATED_GALLERY_ID)]: title,
    [feature(DecorationType.Head, Sex.GIRL)]: head,
    [feature(DecorationType.HeadFrame)]: headFrame,
    [feature(DecorationType.ChatFrame)]: chatFrame,
  },
});
