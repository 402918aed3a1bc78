/**
 * Turns a short key into the full resource name of a picture: `chat` gives
 * `couple_json.cp_chat_png`.
 */
type CoupleArt =
  | `gift_${number}`
  | "ring"
  | "ring_icon"
  | "beauty"
  | "children"
  | "birth"
  | "token"
  | "chat"
  | "wall"
  | "help"
  | "invite"
  | "attributes"
  | "divorce"
  | "bond"
  | "spirit"
  | "shop"
  | "dungeon"
  | "add";

/** The couple's own pictures. */
export const coupleArt = (name: CoupleArt): string => `couple_json.cp_${name}_png`;
