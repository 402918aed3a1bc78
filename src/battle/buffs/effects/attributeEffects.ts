import { type AttrKey, type AttrValues, isAttrKey } from "@/core/attributes/attributeKeys";
import type { BuffTemp } from "@/core/config/rows";
import { TemplateManager } from "@/core/config/TemplateManager";
import { milli } from "../../formulas/milli";
import type { BattleAvo } from "../../records/BattleAvo";
import type { BuffEffect } from "../BuffActiveUtils";
import type { BuffInfo } from "../BuffInfo";

/** The caster's value that an effect type takes a share of. */
const CASTER_VALUES: readonly (readonly [value: AttrKey | "lefthp" | "anger", ...types: number[]])[] = [
  ["ride_atk", 83],
  ["blade_atk", 85],
  ["talisman_atk", 87],
  ["fire_atk", 88],
  ["hit", 89, 106, 134],
  ["defdefy", 90, 105, 133],
  ["crit", 91, 104, 132],
  ["atk", 92, 174],
  ["lefthp", 93, 172],
  ["hp", 94, 194],
  ["def", 95, 102, 131],
  ["block", 101, 130],
  ["dodge", 103],
  ["shikigami_atk", 155, 156],
  ["critresist", 171],
  ["gw_atk", 173],
  ["burndam", 179],
  ["icedam", 180],
  ["electdam", 181],
  ["poisndam", 182],
  ["god_force", 211],
  ["anger", 218],
  ["burn_awaken", 219],
  ["ice_awaken", 220],
  ["elect_awaken", 221],
  ["poisn_awaken", 222],
  ["shadow_help_cap", 226],
  ["light_help_cap", 227],
  ["shadowdam", 234],
  ["lightdam", 235],
  ["gw_star_3", 237],
];
const CASTER_VALUE_BY_TYPE = new Map(
  CASTER_VALUES.flatMap(([value, ...types]) => types.map((type) => [type, value] as const)),
);
/** Takes a share of the power of the helper in the slot that `typeP1` names. */
const HELPER_SHARE = 239;

export const CASTER_SHARE_TYPES = [...CASTER_VALUE_BY_TYPE.keys(), HELPER_SHARE];

/** The attributes of a record that are not 0. */
export function attrEntries(record: AttrValues): [AttrKey, number][] {
  return Object.keys(record)
    .filter(isAttrKey)
    .map((key): [AttrKey, number] => [key, record[key] ?? 0])
    .filter(([, value]) => value !== 0);
}

/** What each value of the buff's attribute record is multiplied by; nothing when the effect cannot take place. */
type Scale = (buff: BuffInfo, target: BattleAvo) => ((key: AttrKey) => number) | undefined;

/** Adds to the target's attributes, and takes off exactly the same later, whatever has changed in between. */
function attributeEffect(scaleOf: Scale): BuffEffect {
  return {
    active(buff) {
      const { target } = buff;
      const record = TemplateManager.getAttriTempsById(buff.temp?.attrid);
      const scale = target && record && scaleOf(buff, target);
      if (!scale) return false;
      buff.upValueDir = {};
      for (const [key, value] of attrEntries(record)) {
        const amount = value * scale(key) * (buff.pileCount || 1);
        buff.upValueDir[key] = amount;
        target.attr.buffAttr[key] += amount;
      }
      return true;
    },

    invalid(buff) {
      const { target, upValueDir } = buff;
      if (!target || !upValueDir) return;
      for (const [key, amount] of attrEntries(upValueDir)) target.attr.buffAttr[key] -= amount;
      buff.upValueDir = undefined;
      buff.buffValue = 0;
    },
  };
}

function getAttrValByType(type: number, caster: BattleAvo | undefined, temp: BuffTemp | undefined): number {
  if (!caster) return 0;
  const helper = `help_cap_n_${temp?.typeP1}`;
  const key = type === HELPER_SHARE && isAttrKey(helper) ? helper : CASTER_VALUE_BY_TYPE.get(type);
  return key ? caster.attr[key] : 0;
}

/** Flat amounts. */
export const BuffCommActive_1 = attributeEffect(() => () => 1);

/** Per mille of the target's own value of each attribute. */
export const BuffCommActive_2 = attributeEffect((_buff, target) => (key) => target.attr[key] * milli);

/** Per mille of one value of the caster. */
export const BuffCommActive_3 = {
  ...attributeEffect((buff) => {
    if (!buff.caster) return undefined;
    buff.buffValue = getAttrValByType(buff.type, buff.caster, buff.temp);
    return () => buff.buffValue * milli;
  }),
  getAttrValByType,
};

/** Flat amounts, only on a target with less heal reduction than the caster, and doubled on a boss. */
export const BuffActive_138 = attributeEffect(({ caster }, target) => {
  if (!caster) return undefined;
  const factor = caster.attr.healdamp > target.attr.healdamp ? 1 : 0;
  return () => (target.isTrueBoss ? 2 * factor : factor);
});

/** Changes no attribute: the skill formula looks for it, and adds its `buffValue` to the element's bonus. */
export const BuffActive_244: BuffEffect = {
  active(buff) {
    buff.buffValue = (buff.temp?.typeP1 ?? 0) * (buff.pileCount || 1);
    return buff.temp !== undefined;
  },
  invalid(buff) {
    buff.buffValue = 0;
  },
};
