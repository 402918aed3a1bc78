/*
 * Builds the name picture and its timeline: it sinks 30 pixels into place while fading in, rests,
 * then fades out, 2000 ms in all.
 */
import { Ease, group, image, skin, timeline, track } from "@/engine";

export const mapNameSkin = skin("MapName", () => {
  const nameImg = image();
  const mc_group = timeline(
    track(nameImg, (tween) =>
      tween.set({ alpha: 0, y: -30 }).to({ alpha: 1, y: 0 }, 450, Ease.sineOut).wait(1200).to({ alpha: 0 }, 350),
    ),
  );
  return { root: group(nameImg), parts: { nameImg, mc_group } };
});
