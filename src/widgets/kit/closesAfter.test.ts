/*
 * Checks that the count of `closesAfter` rests while its label is covered or hidden, and then goes
 * on from the same number. One notice is followed through a modal reward and then a show, with the
 * ticker stepped by hand in place of real waiting.
 */
import { bareLayers } from "@tests/unit/bareLayers";
import { startTestApp } from "@tests/unit/startTestApp";
import { expect, it, vi } from "vitest";
import { App } from "@/core/App";
import { Layer, LayerMode } from "@/core/ui/layers/Layer";
import { group, TextField, ticker } from "@/engine";
import { closesAfter } from "./closesAfter";

await startTestApp(bareLayers);

it("leaves the player as long to read a notice that a reward or a show has covered meanwhile", () => {
  const [notice, closeNotice] = [new TextField(), vi.fn()];
  App.layer.addToLayer(group(notice), Layer.Popups, LayerMode.Modal);
  closesAfter(3, notice, closeNotice);
  ticker.step(1000);

  const reward = group();
  App.layer.addToLayer(reward, Layer.Popups, LayerMode.Modal);
  ticker.step(10_000);
  reward.dispose();
  ticker.step(1000);
  // The notice began at 3 and has counted two uncovered seconds, so 1 is left; the ten covered
  // ones took nothing.
  expect(closeNotice).not.toHaveBeenCalled();

  // A question that is open already lies beneath the show, and does not hold it up.
  const question = group();
  App.layer.addToLayer(question, Layer.Top, LayerMode.Modal);
  const [hint, closeShow] = [new TextField(), vi.fn()];
  App.layer.addToLayer(group(hint), Layer.Top);
  App.layer.hideUnderTopLayer();
  closesAfter(5, hint, closeShow);
  ticker.step(5000);
  expect(closeShow).toHaveBeenCalledOnce();
  expect(closeNotice).not.toHaveBeenCalled();

  question.dispose();
  App.layer.showUnderTopLayer();
  // The notice's third counted second: 1 falls to 0, and it closes.
  ticker.step(1000);
  expect(closeNotice).toHaveBeenCalledOnce();
});
