/*
 * Measures, inside a browser page, what moving numbers and looping over sheet effects cost in
 * script and draw calls. It fills one container with both, drives the paused ticker by hand for
 * 240 drawn frames, and then hides the container to time ticks alone.
 */
import { GApp } from "@/core/GApp";
import { EnterFrameManager } from "@/core/time/EnterFrameManager";
import { Container, createStage, resources, ticker } from "@/engine";
import { EffectData } from "@/widgets/effects/EffectData";
import { MovieEffect } from "@/widgets/effects/MovieEffect";
import { BitmapNumberManager } from "@/widgets/numbers/BitmapNumberManager";
import { GLYPH_SHEET, NumberFont } from "@/widgets/numbers/glyphNames";
import { median, scriptTime } from "./timing";

const NUMBERS = 200;
const EFFECTS = 100;
/** About as many as a fight replaces, were each number to last a second. */
const RESPELT_PER_FRAME = 4;
const FRAMES = 240;

export default async function measureEffects() {
  const stage = await createStage(document.body);
  ticker.pause();
  if (stage.surface) stage.surface.autoDraw = false;
  GApp.enterFrameMgr = new EnterFrameManager();
  await resources.loadManifest("/resource/");
  await resources.load(`${GLYPH_SHEET}_json`);
  await resources.load(`effect/${EffectData.SHENGXING2_MC}.json`, "sheet");

  const fonts = BitmapNumberManager.instance;
  const field = stage.addChild(new Container());
  // Spreads the items over a field of 500 by 900 without randomness, so that every run draws the
  // same scene: index 10 lands at x 530 % 500 = 30 and y 970 % 900 = 70.
  const spot = (index: number) => ({ x: (index * 53) % 500, y: (index * 97) % 900 });
  for (let index = 0; index < EFFECTS; index++) {
    field.addChild(new MovieEffect().set(spot(index))).play(EffectData.SHENGXING2_MC);
  }
  const numbers = Array.from({ length: NUMBERS }, (_, index) =>
    field.addChild(fonts.getView(NumberFont.Power, index * 911).set(spot(index))),
  );
  await new Promise((loaded) => setTimeout(loaded, 200));

  const gl = stage.surface?.canvas.getContext("webgl2") ?? null;
  let respelt = 0;
  const busyFrame = () => {
    // Adding 899 modulo 900 moves a number up by one pixel, and from 0 it wraps to 899.
    for (const number of numbers) number.y = (number.y + 899) % 900;
    for (let count = 0; count < RESPELT_PER_FRAME; count++) {
      fonts.getView(NumberFont.Power, ++respelt * 37, 0, numbers[respelt % NUMBERS]);
    }
    ticker.step();
    stage.surface?.draw();
  };
  const shownMs = median(Array.from({ length: FRAMES }, () => scriptTime(gl, busyFrame)));
  const drawCalls = stage.surface?.drawCalls ?? 0;
  field.visible = false;
  // Nothing is drawn here, hence no context. Dividing by 600 gives the cost of one tick.
  const hiddenMs = scriptTime(null, () => ticker.step(10_000)) / 600;
  return { shownMs, hiddenMs, drawCalls };
}
