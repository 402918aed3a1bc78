/*
 * Gathers the places in one table, so that a backdrop can look one up by name.
 */
import { bridge } from "./bridge";
import { grotto } from "./grotto";
import { hall } from "./hall";
import { library } from "./library";
import type { Place } from "./Place";
import { pond } from "./pond";
import { terrace } from "./terrace";

/**
 * `satisfies` checks each entry but keeps the exact keys, which `PlaceName` is made from.
 */
export const PLACES = { hall, bridge, terrace, grotto, pond, library } satisfies Record<string, Place>;

export type PlaceName = keyof typeof PLACES;
