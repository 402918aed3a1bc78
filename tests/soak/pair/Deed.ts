import type { Random } from "@/engine/time/random";
import type { Side } from "./Side";

/** What one player does, alone or to the other. */
export type Deed = (me: Side, other: Side, chance: Random) => void;
export type Deeds = Record<string, Deed>;
