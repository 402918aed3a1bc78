/*
 * Puts the beast and its blood on two sub-tabs, each with its own page and red dot. The beast tab
 * also listens to `RANK_LAST_PLACES`, because `beastPageDot` asks the guild ranking too. The pages
 * are passed as functions that build them.
 */
import { GEvent } from "@/core/events/GEvent";
import { SubTabView } from "@/widgets/kit/SubTabView";
import { BEAST_EVENTS, BLOOD_EVENTS, beastChecks, beastPageDot } from "../redPoints";
import { FamilyMonsterBloodView } from "./FamilyMonsterBloodView";
import { FamilyMonsterView } from "./FamilyMonsterView";

/** The guild's beast, and the player's share of its blood. */
export class FamilyBeastView extends SubTabView {
  constructor() {
    super("FamilyBeastView", [
      {
        key: "beast",
        label: "family_beast",
        page: () => new FamilyMonsterView(),
        redDot: { check: beastPageDot, events: [...BEAST_EVENTS, GEvent.RANK_LAST_PLACES] },
      },
      {
        key: "blood",
        name: "bloodTab",
        label: "family_blood",
        page: () => new FamilyMonsterBloodView(),
        redDot: { check: beastChecks.checkFamilyBlood, events: BLOOD_EVENTS },
      },
    ]);
  }
}
