import { App } from "@/core/App";
import { whileOpen } from "@/core/redpoint/RedPointUtils";
import { BirthKind, ChildSwitch } from "./protocol";

const inFamily = (check: () => boolean) => whileOpen(ChildSwitch.Main, check);

export const ChildRp = {
  checkChildRedPoint: inFamily(() => App.child.dots.any()),
  checkFetterRp: inFamily(() => App.child.dots.fetters()),
  checkNormalBirth: inFamily(() => App.child.birth(BirthKind.Normal).ok),
  checkSeniorBirth: inFamily(() => App.child.birth(BirthKind.Senior).ok),
};
