import { Registry } from "@/core/features/Registry";
import type { DisplayObject } from "@/engine";
import type { OtherPlayerInfo } from "./OtherPlayerVo";

/** A part of the profile's first page. */
export interface ProfileSection {
  /** A text key. */
  title: string;
  order: number;
  /** How many cells stand side by side. */
  columns: number;
  /** Without any cells, the section is left out. */
  cells(info: Partial<OtherPlayerInfo>): DisplayObject[];
}

export const profileSections = new Registry<string, ProfileSection>("profile sections");
