/*
 * Tells when red points are due, by asking `App.collectionSec` what can grow or be raised, with
 * both questions tied to the album's switch by `whileOpen`.
 */
import { App } from "@/core/App";
import { whileOpen } from "@/core/redpoint/RedPointUtils";
import { ALBUM_SWITCH } from "../album/protocol";
import { WORLDS, type World } from "./worlds";

export const worldGrows = whileOpen(
  ALBUM_SWITCH,
  (world: World | undefined) => world !== undefined && App.collectionSec.canGrow(world),
);
const canRaise = whileOpen(
  ALBUM_SWITCH,
  (masType: number, sonType: number) => App.collectionSec.raiseVerdict(masType, sonType).ok,
);
/**
 * Suits and refinings have one row, under son type 1, so the master type is enough.
 */
const canRaiseWhole = (masType: number): boolean => canRaise(masType, 1);

export const worldChecks = {
  // These three go by position and so depend on the order of `WORLDS`.
  collectSecWorldRed1: () => worldGrows(WORLDS[0]),
  collectSecWorldRed2: () => worldGrows(WORLDS[1]),
  collectSecWorldRed3: () => worldGrows(WORLDS[2]),
  collectSecAniItemRed: canRaise,
  collectionSecSkillRed: canRaise,
  collectionSecSwordPointRed: canRaise,
  collectionSecSwordSuitRed: canRaiseWhole,
  collectionSSUpRed: canRaiseWhole,
};

type WorldChecks = typeof worldChecks;

declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends WorldChecks {}
}
