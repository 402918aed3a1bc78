import { GODDESS_GRADE } from "@/pve/godsPlane/protocol";
import { type PlotLine, PlotRole } from "@/pve/plotDialogue/protocol";

/** A question back to the player: each answer, what the character says to it, and how fond she has to be to hear it. */
type Choice = readonly [answer: string, reply: string, grade?: number];

export interface Chapter {
  /** How fond the goddess has to be of the player. */
  grade?: number;
  /** When it takes place, in words above her first line. */
  time?: string;
  /** What she begins with. "@" breaks a line. */
  opens: readonly string[];
  /** A picture that she sends along. */
  emoji?: number;
  choices: readonly Choice[];
  /** What she adds, whatever the answer was, before her gift ends the chat for the day. */
  closes: string;
  reward: string;
}

const LINES_PER_CHAPTER = 100;
const GROUPS_PER_CHAPTER = 10;
const MS_PER_LINE = 900;
/** The groups of a chapter: opening, answers, then a reply to each, and the farewell. A chat begins with one line alone. */
const Step = { Hello: 1, Open: 2, Answers: 3, Replies: 4, Farewell: 9 } as const;

const gateOf = (grade?: number) => (grade ? { conditionType: GODDESS_GRADE, conditionValue: grade, p2: 1 } : {});

/** The lines of a conversation that has a chapter for each day. */
export function conversation(type: number, head: string, chapters: readonly Chapter[]): PlotLine[] {
  return chapters.flatMap((chapter, index) => {
    const groupOf = (step: number) => index * GROUPS_PER_CHAPTER + step;
    const isLast = index === chapters.length - 1;
    const gate = gateOf(chapter.grade);
    const hers = { type, role: PlotRole.Character, p3: head, deadTime: MS_PER_LINE };
    const opening = { ...hers, ...gate, group: groupOf(Step.Open), postGroup: groupOf(Step.Answers) };
    const farewell = {
      ...hers,
      group: groupOf(Step.Farewell),
      postGroup: isLast ? undefined : groupOf(GROUPS_PER_CHAPTER + Step.Open),
    };
    const lines: Omit<PlotLine, "id">[] = [
      ...chapter.opens.map((content, place) => ({
        ...opening,
        content,
        sendTime: place === 0 ? chapter.time : undefined,
        ...(index + place === 0 && { group: groupOf(Step.Hello), postGroup: groupOf(Step.Open) }),
      })),
      ...(chapter.emoji ? [{ ...opening, emoticonId: chapter.emoji }] : []),
      ...chapter.choices.map(([content, , grade], choice) => ({
        ...gateOf(grade),
        type,
        role: PlotRole.Player,
        content,
        group: groupOf(Step.Answers),
        postGroup: groupOf(Step.Replies + choice),
      })),
      ...chapter.choices.map(([, content], choice) => ({
        ...hers,
        content,
        group: groupOf(Step.Replies + choice),
        postGroup: groupOf(Step.Farewell),
      })),
      { ...farewell, content: chapter.closes },
      { ...farewell, reward: chapter.reward },
    ];
    return lines.map((line, place) => ({ id: type * 10_000 + index * LINES_PER_CHAPTER + place + 1, ...line }));
  });
}
