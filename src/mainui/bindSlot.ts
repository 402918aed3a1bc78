import { Registry } from "@/core/features/Registry";
import { chargeGateSlot } from "@/core/player/charging";
import type { BarEntry, ButtonBinding } from "./addBarButton";

/** The fixed places of the main screen, bar by bar, each in its order. */
export const SLOTS = {
  main: ["roleBtn", "skillBtn", "shikigamiBtn", "fairyBtn", "talismanBtn", "storeBtn", "bagBtn"],
  smelting: ["oneKeySmltingBtn"],
  right: ["challengeBtn", "monsterBtn", "pvpBtn", "mcamBtn", "fucPreviewBtn", "dailyBtn", "tianDiBtn"],
  welfare: ["fairyWelfareBtn"],
  header: ["vipBtn", "rankBtn", "upCapBtn"],
  currencies: ["goldBtn", "pointBtn"],
  notices: ["emailBtn", "otherBtn", "redBagBtn", "inviteBtn", "retrieveBtn", "flowerBtn", "catchLogBtn"],
} as const;

export type SlotName = (typeof SLOTS)[keyof typeof SLOTS][number];

/** What some slots wait for, whoever binds them. */
const GATES: Partial<Record<SlotName, Pick<ButtonBinding, "switches" | "lockedBy" | "check">>> = {
  pvpBtn: { lockedBy: 172 },
  monsterBtn: { lockedBy: 244 },
  challengeBtn: { lockedBy: 253 },
  mcamBtn: { lockedBy: 284 },
  upCapBtn: { check: () => chargeGateSlot.get()?.isOpen() },
  dailyBtn: { switches: [373] },
  fairyWelfareBtn: { switches: [237] },
};

const bound = new Registry<SlotName, BarEntry>("main-screen slots");
bound.expect(Object.values(SLOTS).flat());

/** Makes a fixed place of the main screen a feature's own. A slot that nobody binds is hidden. */
export function bindSlot(slot: SlotName, binding: ButtonBinding): void {
  bound.register(slot, { ...GATES[slot], ...binding, type: slot });
}

export function boundSlots(slots: readonly SlotName[]): BarEntry[] {
  return slots.flatMap((slot) => bound.find(slot) ?? []);
}
