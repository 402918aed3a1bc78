/*
 * Stacks three concentric rings in one square group and exposes them as parts to be turned.
 */
import { group, image, skin } from "@/engine";

export const AVATAR_ROTATE = "avatar_rotate_json";
const SIZE = 360;

function ring(number: number, size: number) {
  // Anchored at its own middle, a ring spins in place instead of swinging round its corner.
  const placement = { x: SIZE / 2, y: SIZE / 2, anchorOffsetX: size / 2, anchorOffsetY: size / 2 };
  return image(`${AVATAR_ROTATE}.avatar_rotate_${number}_png`, { ...placement, width: size, height: size });
}

export const avatarRotateSkin = skin("AvatarRotateEffView", () => {
  const [effImg1, effImg2, effImg3] = [ring(1, SIZE), ring(2, 300), ring(3, 220)];
  return {
    root: group({ width: SIZE, height: SIZE }, effImg1, effImg2, effImg3),
    parts: { effImg1, effImg2, effImg3 },
  };
});
