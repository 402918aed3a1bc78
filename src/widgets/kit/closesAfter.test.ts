import { bareLayers } from "@tests/unit/bareLayers";
import { startTestApp } from "@tests/unit/startTestApp";
import { expect, it, vi } from "vitest";
import { App } from "@/core/App";
import { Layer, LayerMode } from "@/core/ui/layers/Layer";
import { group, TextField, ticker } from "@/engine";
import { closesAfter } from "./closesAfter";

await startTestApp(bareLayers);

it("leaves the player as long to read a notice that a reward has covered meanwhile", () => {
  const label = new TextField();
  const close = vi.fn();
  App.layer.addToLayer(group(label), Layer.Popups, LayerMode.Modal);
  closesAfter(3, label, close);
  ticker.step(1000);

  const reward = group();
  App.layer.addToLayer(reward, Layer.Popups, LayerMode.Modal);
  ticker.step(10_000);
  expect(close).not.toHaveBeenCalled();

  reward.dispose();
  ticker.step(1000);
  expect(close).not.toHaveBeenCalled();
  ticker.step(1000);
  expect(close).toHaveBeenCalledOnce();
});
