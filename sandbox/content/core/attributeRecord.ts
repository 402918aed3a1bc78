import { ATTR_KEYS, type AttrKey, AttrKind, type AttrValues, attrKind } from "@/core/attributes/attributeKeys";
import type { AttributeTemp } from "@/core/config/rows";
import { sumOf } from "@/core/utils/lists";

/** The power of one point, where it is not the usual for the attribute's kind. */
const POWER_PER_POINT: AttrValues = {
  hp: 0.5,
  atk: 10,
  def: 10,
  // Its worth is added to that of the record, wherever power is counted.
  god_force: 0,
  // They count in full at every blow, while attack counts by its power of 0.8.
  truedam: 50,
  absdef: 50,
  spelldmg: 40,
  spellresist: 40,
  henshin_time: 1,
  lsummon_time: 1,
  ssummon_time: 1,
  shadow_help_cap: 0.5,
  light_help_cap: 0.5,
};
const FLAT_POWER = 8;
const RATE_POWER = 50;

const powerPerPoint = (key: AttrKey) =>
  POWER_PER_POINT[key] ?? (attrKind(key) === AttrKind.Rate ? RATE_POWER : FLAT_POWER);

/** A row of `attrtemp` with its power worked out, so that a point is worth the same in every feature. */
export function attributeRecord(values: AttributeTemp): AttributeTemp {
  const power = sumOf(ATTR_KEYS, (key) => (values[key] ?? 0) * powerPerPoint(key));
  return { attrcap: Math.round(power), ...values };
}
