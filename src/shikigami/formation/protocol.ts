import { push, request } from "@/core/net/messages";

/** The master types of the upgrade table; a formation has a row of each under its number. */
export const ZhenFaType = { Formation: 368, Grade: 369, Step: 370 } as const;

export const ZhenFaOp = {
  /** Puts a card into a place, from wherever it was. */
  Place: 1,
  /** Fills a formation's places with the strongest cards that stand in no other. */
  Fill: 2,
  Remove: 3,
} as const;

/** The keys of the formations' records. */
export const zhenFaKey = {
  grade: (formation: number): string => `gr_${formation}`,
  step: (formation: number): string => `st_${formation}`,
  /** The card in a place; 0 for none. */
  card: (formation: number, place: number): string => `ho_${formation}_${place}`,
};

/** The tabs of the formations' pop-up. */
export const FormationTab = { Places: 1, Steps: 2 } as const;

export const ZhenFaPush = { info: push<Record<string, number>>(1215) };

export const ZhenFaRequest = {
  grade: request<[null, formation: number]>(1097),
  break: request<[null, formation: number]>(1098),
  operate: request<[operation: number, formation: number, place: number, card: number]>(1099),
};
