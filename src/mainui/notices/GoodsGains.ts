/*
 * Shows up to three lines of gains at once and keeps the rest in a queue. A gain joins the row
 * that already shows its goods, else its queued entry, else it takes a free row, and only then
 * does it go to the end of the queue. When a line ends, its callback frees the row and starts the
 * gain that has waited longest in it.
 */
import { App } from "@/core/App";
import type { DropLabel } from "@/core/goods/dropLabels";
import { GObj } from "@/core/pools/GObj";
import { Layer } from "@/core/ui/layers/Layer";
import { singleton } from "@/core/utils/singleton";
import { group } from "@/engine";
import { NewGoodsUIEffect } from "@/widgets/effects/NewGoodsUIEffect";
import { barMetrics } from "../barMetrics";

const ROWS = 3;
const ROW = { width: 298, height: 26 };

/** Tells what the player has just received: a line for each goods, to which more of the same adds. They stack upwards. */
export class GoodsGains {
  private readonly view = group({
    name: "GoodsGains",
    width: ROW.width,
    height: ROWS * ROW.height,
    horizontalCenter: 0,
    bottom: barMetrics.lootBottom,
    touchEnabled: false,
    touchChildren: false,
  });
  private readonly lines: (NewGoodsUIEffect | undefined)[] = Array.from({ length: ROWS });
  /** What finds no free row, until one is free. */
  private readonly waiting: DropLabel[] = [];

  static get instance(): GoodsGains {
    return singleton(GoodsGains);
  }

  show(gain: DropLabel): void {
    const line = this.lines.find((each) => each?.shows(gain.tid));
    const queued = this.waiting.find(({ tid }) => tid === gain.tid);
    // Later gains raise the count of a queued entry, so the queue holds a copy and the caller's
    // object stays as it was.
    const row = this.lines.indexOf(undefined);
    if (line) line.add(gain.count);
    else if (queued) queued.count += gain.count;
    else if (row < 0) this.waiting.push({ ...gain });
    else this.startLine(row, gain);
  }

  private startLine(row: number, gain: DropLabel): void {
    if (!this.view.parent) App.layer.addToLayer(this.view, Layer.Bars);
    const line = GObj.create(NewGoodsUIEffect);
    this.lines[row] = line;
    // Row 0 gets y 52, the bottom of the 78 pixel view, and row 2 gets y 0.
    this.view.addChild(line).y = (ROWS - 1 - row) * ROW.height;
    line.start(gain, () => {
      this.lines[row] = undefined;
      const next = this.waiting.shift();
      if (next) this.startLine(row, next);
    });
  }
}
