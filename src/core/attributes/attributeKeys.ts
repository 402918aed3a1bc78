export const AttrKind = {
  Flat: 1,
  /** Stored in per mille, shown as a percent. */
  Rate: 2,
} as const;
export type AttrKind = (typeof AttrKind)[keyof typeof AttrKind];

const { Flat, Rate } = AttrKind;

/** Every attribute with its kind, in display order. Its name is the text "attr_name_" followed by the key. */
const ATTR_KINDS = {
  hp: Flat,
  atk: Flat,
  def: Flat,
  hit: Flat,
  dodge: Flat,
  crit: Flat,
  block: Flat,
  god_force: Flat,
  absdef: Flat,
  defdefy: Flat,
  truedam: Flat,
  spelldmg: Flat,
  spellresist: Flat,
  boss_dmg_atk: Flat,
  boss_dmg_def: Flat,
  dmgup: Rate,
  dmgresistup: Rate,
  spelldmgup: Rate,
  spellresistup: Rate,
  pvp_damup: Rate,
  pvp_dmgres: Rate,
  gpimprate: Rate,

  // Elements
  burndam: Flat,
  burnresist: Flat,
  burndamup: Rate,
  icedam: Flat,
  iceresist: Flat,
  icedamup: Rate,
  icecrit: Rate,
  icecritdam: Rate,
  electdam: Flat,
  electresist: Flat,
  electdamup: Rate,
  poisndam: Flat,
  poisnresist: Flat,
  poisndamup: Rate,
  lightdam: Flat,
  lightresist: Flat,
  lightdamup: Rate,
  lightcrit: Rate,
  shadowdam: Flat,
  shadowresist: Flat,
  shadowdamup: Rate,
  shadowcrit: Rate,

  // Special blows
  comb_dmg: Flat,
  comb_dmgreduce: Flat,
  comb_dmgup: Rate,
  comb_dmgdown: Rate,
  wargod_dam: Flat,
  wargod_chance: Rate,
  wargod_dmgup: Rate,
  cudgel_dam: Flat,
  cudgel_dmgup: Rate,

  // What fights beside the player
  shikigami_atk: Flat,
  shikigami_dmgplus: Flat,
  shikigami_dmgup: Rate,
  shikigami_spelldmg: Flat,
  shikigami_resist: Flat,
  blade_atk: Flat,
  blade_dmgplus: Flat,
  blade_dmgup: Rate,
  ride_atk: Flat,
  ride_dmgplus: Flat,
  ride_dmgup: Rate,
  fire_atk: Flat,
  fire_dmgplus: Flat,
  fire_dmgup: Rate,
  talisman_atk: Flat,
  talisman_dmgplus: Flat,
  talisman_dmgup: Rate,
  dharma_atk: Flat,
  dharma_dmg: Flat,
  dharma_dmgup: Rate,

  // Transformation and summons; the times are in milliseconds
  henshin_power: Flat,
  henshin_charge: Flat,
  henshin_time: Flat,
  lsummon_time: Flat,
  ssummon_time: Flat,
} as const;

export type AttrKey = keyof typeof ATTR_KINDS;
export type AttrValues = { [Key in AttrKey]?: number };

export function isAttrKey(key: string): key is AttrKey {
  return Object.hasOwn(ATTR_KINDS, key);
}

/** The kind of an attribute; nothing for a column that is no attribute. */
export function attrKind(key: string): AttrKind | undefined {
  return isAttrKey(key) ? ATTR_KINDS[key] : undefined;
}

export const ATTR_KEYS: readonly AttrKey[] = Object.keys(ATTR_KINDS).filter(isAttrKey);
export const FLAT_ATTR_KEYS: readonly AttrKey[] = ATTR_KEYS.filter((key) => ATTR_KINDS[key] === Flat);
export const RATE_ATTR_KEYS: readonly AttrKey[] = ATTR_KEYS.filter((key) => ATTR_KINDS[key] === Rate);

/** The short set shown where there is no room for them all. */
export const SUMMARY_ATTR_KEYS: readonly AttrKey[] = ATTR_KEYS.slice(0, ATTR_KEYS.indexOf("god_force") + 1);
