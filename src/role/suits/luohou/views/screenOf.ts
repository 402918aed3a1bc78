import { UIConst } from "@/core/ui/UIConst";
import { Line } from "../lines";

/** The screen to which a line's pop-ups belong. */
export const screenOf = (line: Line) => (line === Line.Harmony ? UIConst.HARMONYEQUIP : UIConst.GOD_SUIT);
