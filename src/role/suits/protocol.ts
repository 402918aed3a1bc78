import { push, request } from "@/core/net/messages";

/** That of the first line of the new god suit is also the door of the whole screen. */
export const SuitSwitch = { God: 151, Qisha: 421, Pojun: 420, Luohou: 461, Jidu: 462, Harmony: 483 } as const;

/** The open parameters of the god-suit screen. */
export const SuitPage = { Luohou: 0, Jidu: 1, God: 2, Pojun: 3, Qisha: 4 } as const;

export const SuitJump = { Luohou: 920, Jidu: 921, God: 922, Pojun: 923, Qisha: 924, Harmony: 925 } as const;

/** The tab types of a step family. */
export const SuitTab = { Step: 1, Quench: 2, Cast: 3 } as const;
export type SuitTab = (typeof SuitTab)[keyof typeof SuitTab];
/** The inner tabs of a line of the new god suit. */
export const LineTab = { Step: 0, Upgrade: 1 } as const;

/** The link to an inner tab of the page behind a `SuitJump`. */
export const innerSuitJump = (jump: number, tab: number): number => 10 * jump + tab;

/** Master types of the upgrade table. Those of quenching and casting are in each family's descriptor. */
export const SuitRows = { Lines: 230, PartUpgrade: 356, LineUpgrade: 357, NewGodSuit: 358 } as const;

/** The lower grade of two suit lines, which its subject names: "1,2". */
export const SUIT_GRADE_CONDITION = 117;
/** The steps of all worn pieces of the god suit together. */
export const GOD_SUIT_STEPS_CONDITION = 30920;
/** The upgrades of all parts of a line of the new god suit together. */
export const lineUpgradesCondition = (line: number): number => GOD_SUIT_STEPS_CONDITION + line;
/** The grade that every part of a family has reached in quenching or in casting. Its subject is the master type. */
export const PART_GRADE_CONDITION = 30924;

export const NewGodSuitOp = { UpgradePart: 1, RaiseSkill: 2, RaiseFetter: 3, UpgradeAll: 4 } as const;
export type NewGodSuitOp = (typeof NewGodSuitOp)[keyof typeof NewGodSuitOp];

/** By sub type or line; a missing grade is 0. */
export type Grades = Record<number, number>;

/** The quenching or the casting of one family, with the power that it gives. */
export interface TrackRecord {
  cap: number;
  grades: Grades;
}

export interface StepSuitRecord {
  /** The power of the worn pieces, from which the steps are read. */
  step: { cap: number };
  quench: TrackRecord;
  cast: TrackRecord;
}

export interface NewGodSuitRecord {
  skills: Grades;
  fetters: Grades;
  /** By part-upgrade type. */
  upgrades: Grades;
}

export const emptyStepSuit = (): StepSuitRecord => ({
  step: { cap: 0 },
  quench: { cap: 0, grades: {} },
  cast: { cap: 0, grades: {} },
});

export const emptyNewGodSuit = (): NewGodSuitRecord => ({ skills: {}, fetters: {}, upgrades: {} });

export const EquipPush = {
  godStep: push<StepSuitRecord["step"]>(995),
  godQuench: push<TrackRecord>(1036),
  godCast: push<TrackRecord>(993),
  qisha: push<StepSuitRecord>(1150),
  pojun: push<StepSuitRecord>(1151),
  newGodSuit: push<NewGodSuitRecord>(1190),
};

/** A `type` is the master type of a family's quenching or cast rows. */
export const EquipRequest = {
  wear: request<[null, null, null, id: number]>(977),
  quenchAll: request<[op: 1, type: number]>(944),
  quenchGodPart: request<[op: 1, sub: number]>(941),
  castGodPart: request<[op: 1, sub: number]>(972),
  castGodParts: request<[op: 1, null, null, subs: number[]]>(973),
  raisePart: request<[type: number, sub: number]>(1049),
  castParts: request<[type: number, null, null, subs: number[]]>(1050),
  /** `sub` is a part-upgrade type where one part is upgraded, and else a line. */
  newGodSuit: request<[op: NewGodSuitOp, sub: number]>(1084),
};
