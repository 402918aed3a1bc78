import { type Group, type Label, row } from "@/engine";
import { smallIcon } from "@/widgets/items/SmallIcon";
import { BEAST_EXP } from "../rules";

/** Words about what the beast grows by, beside its picture. */
export const experienceLine = (words: Label): Group =>
  row({ gap: 2, justify: "center" }, smallIcon({ goodsTid: BEAST_EXP }), words);
