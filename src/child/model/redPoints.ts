/*
 * Red dot checks for the children's frame, all tied to the main switch; they read `App.child` when
 * called, not when the module loads, and judge births by the same verdict as the birth popup.
 */
import { App } from "@/core/App";
import { whileOpen } from "@/core/redpoint/RedPointUtils";
import { BirthKind, ChildSwitch } from "./protocol";

const inFamily = (check: () => boolean) => whileOpen(ChildSwitch.Main, check);

export const ChildRp = {
  /** Anything at all in the frame of the children. */
  checkChildRedPoint: inFamily(() => [App.child, App.child.weapons, App.child.wings].some(({ dots }) => dots.any())),
  checkFetterRp: inFamily(() => App.child.dots.fetters()),
  checkNormalBirth: inFamily(() => App.child.birth(BirthKind.Normal).ok),
  checkSeniorBirth: inFamily(() => App.child.birth(BirthKind.Senior).ok),
};
