/*
 * Answers whether a talent or a talent skill can be advanced, by asking App.shikigami for a
 * verdict on the items held. TALENT_EVENTS names the events after which the views ask again.
 */
import { countHeld } from "@/advance/shared/cardTabs";
import { App } from "@/core/App";
import type { EventName } from "@/core/events/DispatcherManager";
import { whileOpen } from "@/core/redpoint/RedPointUtils";
import { openSlots } from "../frame/openSlots";
import { ShikigamiSwitch } from "../model/protocol";

export const TALENT_EVENTS: readonly EventName[] = [
  "UPDATE_SHIKIG_TALENT",
  "SHIKIGAMI_STAR_UPDATE",
  "SHIKIGAMI_USE_UPDATE",
  "GOODS_UPDATE",
];

const checkSKMTalentSkillItemRed = whileOpen(
  ShikigamiSwitch.Talents,
  (slot: number) => App.shikigami.talentSkillVerdict(slot, countHeld).ok,
);

export const talentChecks = {
  /** A talent of a card can be learnt, or taken a step further. */
  checkSKMSkillItemRed: (talent: number): boolean => App.shikigami.talentVerdict(talent, countHeld).ok,
  checkSKMTalentSkillItemRed,
  checkSKMTopItemRed5: checkSKMTalentSkillItemRed,
  // One open slot whose skill can be advanced is enough, and the search stops there.
  checkTalentPage: (): boolean => openSlots().some(({ sonType }) => checkSKMTalentSkillItemRed(sonType)),
};
