import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import type { CampTemp } from "../campaign/camps";
import { waveCount } from "./rules";

/** How far the player has ever come in a difficulty, in words. */
export const bestWave = (camp: CampTemp): string =>
  Language.getString("athenadf_best", App.towerDefend.getHighestFloor(camp.mapid), waveCount(camp));
