import { currentStage } from "@tests/driver/page/currentStage";
import { App } from "@/core/App";
import { UIConst } from "@/core/ui/UIConst";
import { ticker } from "@/engine";
import { scriptTime } from "../../bench/timing";

declare module "@tests/driver/page/scope" {
  interface Scope {
    timeBagOpening: typeof timeBagOpening;
  }
}

/** The page's half of `bench/bag.bench.ts`: builds the frame, lays it out and draws it once. */
export async function timeBagOpening(): Promise<number> {
  const { surface } = currentStage();
  const start = performance.now();
  App.ui.open(UIConst.BAG);
  // Its code is loaded already, so the frame is only a few promises away.
  for (let turn = 0; turn < 100 && App.ui.isLoading; turn++) await Promise.resolve();
  if (App.ui.isLoading) throw new Error("The bag is still loading");
  const building = performance.now() - start;
  const drawing = scriptTime(surface?.canvas.getContext("webgl2") ?? null, () => {
    ticker.step();
    surface?.draw();
  });
  return building + drawing;
}
