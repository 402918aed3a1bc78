import { lookChanged } from "../../core/player/look";
import { powerChanged } from "../../core/player/power";
import { vipChanged } from "../../core/player/profile";
import { renamed } from "../../core/rename";

/** After each of these, a player's card has something new for whoever keeps it on a page. */
export const CARD_CHANGES = [lookChanged, powerChanged, vipChanged, renamed];
