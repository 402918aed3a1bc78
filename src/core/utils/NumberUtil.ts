import { Language } from "../text/Language";
import { GMath } from "./GMath";

export const WAN = 10_000;
export const YI = 100_000_000;

/** Values of at least `from` are written in `unit`s through the text `key`, with `decimals` unless the caller's apply. */
interface Band {
  from: number;
  unit: number;
  key: string;
  decimals?: number;
}

const yi = (from: number, decimals?: number): Band => ({ from, unit: YI, key: "public024", decimals });
const wan = (from: number, decimals?: number): Band => ({ from, unit: WAN, key: "public025", decimals });
const plainWan = (from: number, unit = WAN): Band => ({ from, unit, key: "public160" });

function inBand(value: number, bands: readonly Band[], decimals: number): string | undefined {
  const band = bands.find(({ from }) => value >= from);
  return band && Language.getString(band.key, GMath.toFixed(value / band.unit, band.decimals ?? decimals));
}

/** A format whose decimals the caller chooses; small values are cut to them too. Bands go from high to low. */
function adjustable(defaultDecimals: number, ...bands: Band[]) {
  return (value: number, decimals = defaultDecimals): string =>
    inBand(value, bands, decimals) ?? String(GMath.toFixed(value, decimals));
}

/** A format whose bands fix the decimals; small values stand as they are. */
function fixed(...bands: Band[]) {
  return (value = 0): string => inBand(value, bands, 0) ?? String(value);
}

const goldInWholeUnits = fixed(yi(YI), wan(100_000));

/** Large numbers in units of ten thousand and a hundred million. They are cut, never rounded up. */
export const NumberUtil = {
  num5: WAN,
  num6: 100_000,
  num7: 1_000_000,
  num8: 10_000_000,
  num9: YI,
  num10: 1_000_000_000,

  toString: adjustable(1, yi(YI), wan(WAN)),
  toString1: adjustable(1, yi(YI), wan(100_000)),
  toString2: adjustable(0, yi(YI), plainWan(1_000_000)),
  toString3: adjustable(1, yi(1_000_000_000), plainWan(1_000_000, 1_000_000)),
  toString4: adjustable(0, plainWan(WAN)),

  getDamageString: fixed(yi(YI, 1), wan(1_000_000), wan(WAN, 1)),
  getGoldString: fixed(yi(YI, 1), wan(10_000_000), wan(100_000, 1)),
  getGoldString1: goldInWholeUnits,
  getOldStoneString: goldInWholeUnits,

  /** The number of ten thousands, or the value itself below that. */
  consverWan(value: number, decimals = 1): number {
    return value >= WAN ? GMath.toFixed(value / WAN, decimals) : value;
  },
};

/** A count as text, from 10,000 in ten thousands with one rounded decimal. None is empty unless `showZero` is set. */
export function conversCount2(count = 0, showZero = false): string {
  if (count >= WAN) {
    return Language.getString("public025", count % WAN >= 1000 ? (count / WAN).toFixed(1) : Math.floor(count / WAN));
  }
  if (count >= 1) return String(count);
  return showZero ? "0" : "";
}
