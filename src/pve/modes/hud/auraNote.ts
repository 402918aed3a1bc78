import { PrivilegeTempCate } from "@/core/conditions/PrivilegeTempCate";
import type { PrivilegeTemp } from "@/core/config/rows";
import { Language } from "@/core/text/Language";
import type { AuraEntryLook } from "@/cultivation/aura/auraEntry";
import { AURA_CONDITION } from "@/cultivation/aura/protocol";
import type { ResourceCamp } from "../floors/protocol";
import { auraYield } from "../floors/yields";

/** What the role aura adds to a resource camp, in per cent. */
export const auraNote = (camp: ResourceCamp): AuraEntryLook => ({
  label: () => Language.getString("turnup080", Math.floor(auraYield(camp) / 10)),
});

/** The lucky victories that are left, where the aura gives any. */
export function auraLuck(
  { masterType, sonType }: Pick<PrivilegeTemp, "masterType" | "sonType">,
  countNow: () => number,
): AuraEntryLook {
  const rows = PrivilegeTempCate.instance.getTempByMasAndSonType(masterType, sonType);
  const isFromAura = rows.some(({ condictionType }) => condictionType === AURA_CONDITION);
  if (!isFromAura) return {};
  return { label: () => (countNow() > 0 ? Language.getString("ra_8", countNow()) : undefined) };
}
