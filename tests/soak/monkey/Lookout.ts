/*
 * Looks over the live page between touches: views not met before, the labels of the top view, and
 * the player's balances. Findings are logged rather than thrown, so play goes on. The names of
 * views go straight into the record that the caller passed in.
 */
import { App } from "@/core/App";
import { CURRENCY_FIELDS } from "@/core/goods/currencies";
import { BaseFrame } from "@/core/ui/views/BaseFrame";
import { PopUI } from "@/core/ui/views/PopUI";
import type { DisplayObject } from "@/engine";
import { labelsWithin, namesOf, pathOf } from "../../driver/page/tree";
import { heldStacks } from "../records.scope";
import { topView, viewsOnShow } from "./controls";

/**
 * Matches "NaN/5" as well as placeholders left unfilled, such as "{0}" or "{}".
 */
const BROKEN_TEXT = /undefined|NaN|\[object |\{\w*\}/;

/** Watches for the faults that raise no error by themselves, and reports them on the console. */
export class Lookout {
  /**
   * Held weakly, so that views the game has dropped can still be freed.
   */
  private readonly known = new WeakSet<DisplayObject>();

  /** @param reached Collects the names of the views that it sees. */
  constructor(private readonly reached: Record<string, true>) {}

  look(): void {
    this.checkNewViews();
    checkLabels();
    checkBalances();
  }

  private checkNewViews(): void {
    // Starts empty at each look, so two views of one class count as a double opening only if both
    // are first seen in the same look.
    const opened = new Set<unknown>();
    for (const view of viewsOnShow()) {
      if (this.known.has(view)) continue;
      this.known.add(view);
      for (const name of namesOf(view)) this.reached[name] = true;
      if (!(view instanceof BaseFrame || view instanceof PopUI) || ("isCloseing" in view && view.isCloseing)) continue;
      if (opened.has(view.constructor)) console.error(`${pathOf(view)} has opened twice`);
      opened.add(view.constructor);
    }
  }
}

function checkLabels(): void {
  const top = topView();
  for (const label of top ? labelsWithin(top) : []) {
    if (BROKEN_TEXT.test(label.text)) console.error(`${pathOf(label)} reads "${label.text}"`);
  }
}

function checkBalances(): void {
  const counts = [...CURRENCY_FIELDS.map((field) => App.playerVo[field]), ...heldStacks().map(({ count }) => count)];
  // Zero passes, while -1, 2.5 and NaN do not.
  const wrong = counts.find((count) => !Number.isSafeInteger(count) || count < 0);
  if (wrong !== undefined) console.error(`The player holds ${wrong} of something`);
}
