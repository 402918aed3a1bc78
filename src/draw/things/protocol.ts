import { push, request } from "@/core/net/messages";
import type { DrawSource } from "@/draw/shared/protocol";

/** The master type of the boxes among the gift packs, which are not for sale. */
export const THING_BOX_TYPE = 54;

/** How many of a box's goods the player puts on the wheel. */
export const CHOICES = 4;

/** The coin that fills the boxes. Every companion's draw leaves one. */
export const BOX_COIN = 133102001;

export const THING_SOURCE: DrawSource = 121;

/** Today's openings by box. */
export const ThingPush = { today: push<Record<number, number>>(33105) };
export const ThingRequest = { open: request<[boxId: number, null, null, chosen: number[]]>(33103) };
