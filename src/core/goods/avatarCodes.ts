import type { GoodsTemp } from "@/core/config/rows";

/** What the `p7` of an appearance card says. */
export interface AvatarCard {
  code: number;
  /** The model shown in tips. */
  model: string;
  /** The card's entry in the upgrade table; the master type is 0 for a code without a growth system. */
  masType: number;
  sonType: number;
  /** The part of the figure that it dresses. */
  part?: "w" | "b" | "wing" | "m";
}

const GROWTH_SYSTEMS: Record<number, Pick<AvatarCard, "masType" | "part">> = {
  210001: { masType: 159, part: "w" }, // artifact
  210002: { masType: 156, part: "b" }, // fashion
  210003: { masType: 153, part: "wing" },
  210004: { masType: 336, part: "w" }, // new sword
  210005: { masType: 170, part: "m" }, // mount
  210006: { masType: 168, part: "b" }, // pet
  210007: { masType: 176, part: "b" }, // fire
  210008: { masType: 174, part: "b" }, // talisman
  210009: { masType: 149, part: "b" }, // shikigami
  210013: { masType: 236, part: "b" }, // child
  210014: { masType: 240 }, // a child's weapon
  210015: { masType: 241 }, // and its wings
  210016: { masType: 253 }, // soul guide
  210021: { masType: 379 }, // face mask
  210023: { masType: 400 }, // territory
};

export function readAvatarCard(template: GoodsTemp | undefined): AvatarCard | undefined {
  if (!template?.p7) return undefined;
  const [code, model = "", sonType] = template.p7.split(",");
  return { code: Number(code), model, sonType: Number(sonType), masType: 0, ...GROWTH_SYSTEMS[Number(code)] };
}

/** The code of the appearance cards of a growth system; 0 when it has none. */
export function avatarCodeOf(masType: number): number {
  return Number(Object.entries(GROWTH_SYSTEMS).find(([, system]) => system.masType === masType)?.[0] ?? 0);
}
