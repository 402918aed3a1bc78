import { type DisplayObject, type Group, group, image } from "@/engine";
import { guildArt } from "./guildArt";

/** The arms that every guild begins with, and what is written on them. */
export const guildArms = (side: number, ...marks: DisplayObject[]): Group =>
  group({ width: side, height: side }, image(guildArt("arms")).set({ width: side, height: side }), ...marks);
