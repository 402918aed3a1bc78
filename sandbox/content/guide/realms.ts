import type { UpgradeTemp } from "@/core/config/rows";
import { REALM_TRACK } from "@/guide/achievement/protocol";
import { defineContent, rowsBy } from "../build/defineContent";
import { attributeRecord } from "../core/attributeRecord";
import { upgradeId } from "../core/upgradeTrack";

const REALMS = ["凡人", "炼气", "筑基", "金丹", "元婴", "化神", "炼虚", "合体", "大乘", "真仙"];
const FIRST_RECORD = 30_722_000;

const realms = REALMS.map(
  (name, step): UpgradeTemp => ({
    ...REALM_TRACK,
    tid: upgradeId(REALM_TRACK.masType, REALM_TRACK.sonType, step + 1),
    maxgrade: REALMS.length,
    name,
    p5: name,
    needgp: 300 * step ** 2,
    attrid: step > 0 ? FIRST_RECORD + step : undefined,
  }),
);

export const advances = [...REALMS.keys()].slice(1);
const records = advances.map((step) => [
  FIRST_RECORD + step,
  attributeRecord({ atk: 40 * step, def: 20 * step, hp: 800 * step }),
]);

export default defineContent({
  tables: {
    upgradetemp: rowsBy("tid", realms),
    attrtemp: Object.fromEntries(records),
  },
});
