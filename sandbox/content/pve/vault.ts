/*
 * Sets up three short resource camps, each with its map, its camp row and its foes. A keeper is
 * the common foe; a warden is a keeper with more life, a spell and a node type of its own; the
 * inner demon is a warden that also carries the buff of its true form. The same map number keys
 * the map, the camp and the first foe, and NEXT_BOSS is added to it for the second. Art is made
 * from a separate list of creatures.
 */
import { SkillType } from "@/battle/records/SkillType";
import { skillIdOf } from "@/battle/records/skillTables";
import { type BossTemp, NAMED_FORM_NODE, NEXT_BOSS } from "@/battle/room/rules";
import { IconManager } from "@/core/resources/IconManager";
import { type CampTemp, CampType } from "@/pve/campaign/camps";
import { defineContent, rowsBy } from "../build/defineContent";
import { prize, spirits, whetstones } from "../guide/daily/prizes";
import { creatureMapSheets, creaturePortrait } from "../world/creatures/recipes";
import {
  COIN_TOAD,
  type CreatureEntry,
  IDLE_THOUGHT,
  INNER_DEMON,
  ORE_SPIRIT,
  ORE_WARDEN,
} from "../world/creatures/roster";
import { arena } from "../world/maps/arenas";
import { mapContent } from "../world/maps/mapContent";
import { ArenaMap } from "../world/maps/mapIds";
import { TRUE_FORM } from "./trueDemon";

const GOLD_VAULT = 31008;
const MINE = 31009;
const REALM = 31007;

/** Marks a warden among lesser foes. */
const WARDEN = 7501;
/** A blow or two fells a keeper, and none is a danger. */
const KEEPER = { chapter: 1, skill: 0, lifeScale: 0.02, atkScale: 0.01 };

/** What a warden sends forth at whoever comes near. It is for show, as all blows here. */
const SPELLS = [
  { family: 18_201, name: "心魔噬念", attack: "hit_shadow" },
  { family: 18_202, name: "晶芒迸射", attack: "hit_frost" },
] as const;
/**
 * Taken by position, so the order of SPELLS decides who casts what: the first goes to the inner
 * demon, the second to the ore warden.
 */
const [GLOOM, SHARDS] = SPELLS.map(({ family }) => skillIdOf(family, 1));

const keeper = (id: number, { name, model, icon }: CreatureEntry): BossTemp => ({
  ...KEEPER,
  id,
  name,
  model,
  head: icon,
});

/**
 * The later fields replace those that come from `keeper`, which raises the life scale from 0.02 to
 * 0.05. The skill map holds the one spell at level 1.
 */
const warden = (id: number, creature: CreatureEntry, spell = 0): BossTemp => ({
  ...keeper(id, creature),
  lifeScale: 0.05,
  nodeType: WARDEN,
  skillmap: { [spell]: 1 },
});

/**
 * Here `nodeType` has to follow the spread, or the plain WARDEN mark would win. The buff's row and
 * the art of the form it turns into come from trueDemon.
 */
const demon: BossTemp = { ...warden(REALM, INNER_DEMON, GLOOM), nodeType: NAMED_FORM_NODE, buffs: [TRUE_FORM] };

/** `sp1` is what a keeper holds, and `sp2` what a warden guards. */
function vault(mapid: number, type: number, name: string, { icon, model }: CreatureEntry, goods = {}) {
  // `goods` comes last and fills `sp1` and `sp2` for the mine; the other two vaults leave them
  // out. The creature given only lends the camp its icon and figure: the realm shows the inner
  // demon, though its first foe is the idle thought.
  const camp: CampTemp = { tid: mapid, mapid, type, name, icon, avate: model, ...goods };
  return defineContent(mapContent(arena(mapid, type, name, ArenaMap.Boss)), {
    tables: { camptemp: { [mapid]: camp } },
  });
}

/**
 * Each creature that stands in `bosstemp` below has to be listed here too, since its map sheets
 * and its head icon are made from this list.
 */
const creatures = [IDLE_THOUGHT, INNER_DEMON, COIN_TOAD, ORE_SPIRIT, ORE_WARDEN];

/** The vaults of the resource camps. */
export default defineContent(
  vault(REALM, CampType.Experience, "心魔幻境", INNER_DEMON),
  vault(GOLD_VAULT, CampType.Gold, "金蟾宝库", COIN_TOAD),
  vault(MINE, CampType.Batch, "玄晶矿洞", ORE_SPIRIT, { sp1: prize(whetstones(2)), sp2: prize(spirits(1)) }),
  {
    tables: {
      // Without a cooldown of their own they come every other second.
      skilltemp: rowsBy(
        "id",
        SPELLS.map(({ family, name }) => ({ id: skillIdOf(family, 1), mtype: SkillType.Boss, name })),
      ),
      bosstemp: {
        [REALM]: keeper(REALM, IDLE_THOUGHT),
        [REALM + NEXT_BOSS]: demon,
        [GOLD_VAULT]: keeper(GOLD_VAULT, COIN_TOAD),
        [MINE]: keeper(MINE, ORE_SPIRIT),
        [MINE + NEXT_BOSS]: warden(MINE, ORE_WARDEN, SHARDS),
      },
    },
    staticData: {
      SKILL_INFO: Object.fromEntries(SPELLS.map(({ family, attack }) => [family, { attack }])),
    },
    animations: Object.assign(
      {},
      ...creatures.map(({ model, creature, scale, motions }) => creatureMapSheets(model, creature, scale, motions)),
    ),
    files: Object.fromEntries(
      creatures.map(({ icon, creature }) => [IconManager.getBossHeadIconById(icon), creaturePortrait(creature)]),
    ),
    texts: {
      [`vault_ask_${CampType.Experience}`]:
        "心魔幻境每日开启一次。<br/>四十五秒内，斩去的杂念越多，经验越多。<br/>心魔受创过半，便会现出真身。<br/>现在进入吗？",
      [`vault_ask_${CampType.Gold}`]:
        "金蟾宝库每日开启一次。<br/>四十五秒内，击倒的金蟾越多，铜钱越多。<br/>现在进入吗？",
      [`vault_ask_${CampType.Batch}`]:
        "玄晶矿洞每日开启一次。<br/>四十五秒内，每击倒一只石灵可得强化石，击倒晶王可开启宝箱。<br/>现在进入吗？",
      vault_closed: "今日已探访过，明日再来",
    },
  },
);
