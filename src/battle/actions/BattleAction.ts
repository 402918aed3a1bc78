/*
 * Maps numeric ids to action classes and makes a new action for each call, so no two runs share
 * frame counts or targets. Classes have to be added before `do` can find them.
 */
import { Registry } from "@/core/features/Registry";
import { vyr } from "@/core/log/vyr";
import { singleton } from "@/core/utils/singleton";
import type { DisplayObject } from "@/engine";
import type { ActionBase, ActionData } from "./ActionBase";

export type ActionClass = new () => ActionBase;

/** Starts battle actions by their `ActionId`. */
export class BattleAction {
  private readonly classes = new Registry<number, ActionClass>("battle actions");

  static get instance(): BattleAction {
    return singleton(BattleAction);
  }

  addAction(id: number, actionClass: ActionClass): void {
    this.classes.register(id, actionClass);
  }

  /** An unknown id completes at once, so that whoever waits for it goes on. */
  do(
    id: number,
    view: DisplayObject | undefined,
    x: number,
    y: number,
    complete?: () => void,
    data?: ActionData,
  ): ActionBase | undefined {
    const actionClass = this.classes.find(id);
    if (!actionClass) {
      vyr.warn(`There is no battle action ${id}`);
      complete?.();
      return undefined;
    }
    const action = new actionClass();
    // The data goes in ahead of `start`, because actions such as shakes and teleports read it in
    // `begin`. The view may be undefined here, since some actions name a default one.
    action.data = data;
    action.start(view, x, y, complete);
    return action;
  }
}
