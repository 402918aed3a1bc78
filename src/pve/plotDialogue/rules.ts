import { type DialogueRecord, GODDESS_GRADE } from "../godsPlane/protocol";
import { PlotdialogueTempCate } from "./PlotdialogueTempCate";
import { type PlotLine, PlotRole } from "./protocol";

type GradeOf = (goddess?: number) => number;

const lines = () => PlotdialogueTempCate.instance;

/** Whether a goddess is fond enough of the player for this line. */
export function isLineOpen({ conditionType, conditionValue = 0, p2 }: PlotLine, gradeOf: GradeOf): boolean {
  return conditionType !== GODDESS_GRADE || gradeOf(p2) >= conditionValue;
}

export const isCharacters = (line: PlotLine | undefined): boolean => line?.role === PlotRole.Character;

/** The lines that follow one. */
export function linesAfter(line: PlotLine | undefined): PlotLine[] {
  return line ? lines().getTempListByTypeAndGroup(line.type, line.postGroup) : [];
}

/**
 * The lines that have been said once `target` is, from the last that is stored. The player's client reports only
 * answers and rewards, so whatever the character says on the way belongs to them. Undefined for a line out of reach.
 */
export function linesUpTo(said: readonly number[], target: PlotLine, gradeOf: GradeOf): PlotLine[] | undefined {
  const way: PlotLine[] = [];
  let last = lines().getTempById(said.at(-1));
  for (;;) {
    const group = last ? linesAfter(last) : firstGroup(target.type);
    const open = group.filter((line) => isLineOpen(line, gradeOf));
    const isThere = open.includes(target);
    if (!isCharacters(group[0])) return isThere ? [...way, target] : undefined;
    way.push(...(isThere ? open.slice(0, open.indexOf(target) + 1) : open));
    if (isThere) return way;
    last = open.at(-1);
    // A reward is never passed by: the chat ends there for the day.
    if (!last || open.some(({ reward }) => reward)) return undefined;
  }
}

/** A chat begins with its first line or, where that is the player's, with one of the answers beside it. */
function firstGroup(plotType: number): PlotLine[] {
  const [first] = lines().getMasTypeTempByMas(plotType);
  return first ? lines().getTempListByTypeAndGroup(plotType, first.group) : [];
}

/** Whether the player could go on with a chat, or has left a reward in it. */
export function isChatDue(record: DialogueRecord | undefined, gradeOf: GradeOf): boolean {
  if (!record || record.dp.length === 0) return true;
  const { dp, rr, o1 } = record;
  const isLeft = (id: number | undefined) => Boolean(lines().getTempById(id)?.reward) && !rr.includes(id ?? 0);
  const [next] = linesAfter(lines().getTempById(dp.at(-1)));
  const goesOn = next !== undefined && isLineOpen(next, gradeOf) && !o1;
  return goesOn || isLeft(o1) || isLeft(dp.at(-1));
}
