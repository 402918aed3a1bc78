import * as coupleFoes from "./coupleFoes";
import { getAvatarPos } from "./getAvatarPos";
import * as gradeFormulas from "./gradeFormulas";
import { getMinoTaozMazeIncome } from "./mazeIncome";
import { runeRandomAttrs } from "./runeRandomAttrs";

/** What this folder adds to `ComputeFormula`. The sandbox imports the pure ones from their own files. */
export const growthFormulas = { ...gradeFormulas, ...coupleFoes, getAvatarPos, getMinoTaozMazeIncome, runeRandomAttrs };
