import { PrivilegeTempCate } from "@/core/conditions/PrivilegeTempCate";

/** On these maps the players fight over the monsters. */
export const CONTESTED_MONSTER_CAMP = 71;

export const MONSTER_SWITCH = 284;
/** Pays for what a fallen monster gives. */
export const MONSTER_TICKET = 117500001;
/** Who may spend several tickets for one, larger reward; `p1` says how many. */
const MULTIPLE_PRIVILEGE = 151;
const BONUS_PER_MEMBER = 5;
/** The privilege rows whose rewards add up to the lucky victories of a day. */
export const MONSTER_LUCK = { masterType: 83, sonType: 2 } as const;

/** The camp types whose packs raise what its monsters give. */
export const MONSTER_PACKS: readonly number[] = [4, 6];

/** What `CampaignRequest.multipleReward` asks for. */
export const MultipleOp = { On: 1, Off: 2 } as const;

export const multipleRow = () => PrivilegeTempCate.instance.getMasTypeTempByMas(MULTIPLE_PRIVILEGE)?.[0];

/** How many tickets a reward costs, and how many times as large it is. */
export const ticketsPerReward = (isMultiple: boolean): number => (isMultiple ? Number(multipleRow()?.p1 ?? 1) : 1);

/** In percent. Guild mates count twice. */
export const teamBonus = (members: number, guildMates: number): number => BONUS_PER_MEMBER * (members + guildMates);

/** The tabs of the monster camps' screen, whose keys are also its pages. Other features add theirs by `addHubTab`. */
export const MonsterTab = { Camp: 0, God: 1, Unreal: 2 } as const;
