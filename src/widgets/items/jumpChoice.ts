import { Registry } from "@/core/features/Registry";

export const JumpCondition = {
  FirstCharge: 200,
  PrivilegeCard1: 263,
  PrivilegeCard2: 264,
  PrivilegeCard3: 265,
} as const;

/** By condition type, whether the player has finished it. A type without an entry is never finished. */
export const jumpConditions = new Registry<number, () => boolean>("jump icon conditions");
jumpConditions.expect(Object.values(JumpCondition));

export interface JumpChoice {
  jumpid: number;
  icon: string | number;
}

/** A link with its icon or, where the three parallel lists are given, one for each condition in turn. */
export interface JumpIconData extends JumpChoice {
  optypeList?: readonly number[];
  jumpidList?: readonly number[];
  iconList?: readonly (string | number)[];
}

const isUnfinished = (type: number): boolean => !jumpConditions.find(type)?.();

export const hasUnfinished = ({ optypeList = [] }: JumpIconData): boolean => optypeList.some(isUnfinished);

/** The link of the first unfinished condition, else of the last. */
export function chooseJump({ jumpid, icon, optypeList = [], jumpidList, iconList }: JumpIconData): JumpChoice {
  if (!jumpidList || !iconList) return { jumpid, icon };
  const unfinished = optypeList.findIndex(isUnfinished);
  const index = unfinished < 0 ? optypeList.length - 1 : unfinished;
  return { jumpid: jumpidList[index] ?? jumpid, icon: iconList[index] ?? icon };
}
