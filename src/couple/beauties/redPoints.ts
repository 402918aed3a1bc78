import { checksOf } from "@/advance/shared/checksOf";
import { App } from "@/core/App";
import { CondHelp } from "@/core/conditions/CondHelp";
import { whileOpen } from "@/core/redpoint/RedPointUtils";
import { NpcStage } from "../npc/protocol";
import { isStageDone } from "../npc/stages";
import { BEAUTY_SWITCH } from "./protocol";

const checks = checksOf(() => App.cpBeauty);

/** Whether the spirit's second stage waits, and the player is strong enough for it. */
export const spiritWaits = (): boolean =>
  !isStageDone(NpcStage.Beauties) && CondHelp.isReachByTemp(App.cp.getNpcTempByType(NpcStage.Beauties));

export const beautyChecks = {
  /** The spirit comes first: until she has been helped, only she calls. */
  checkBeautyIllPoint: whileOpen(BEAUTY_SWITCH, () =>
    isStageDone(NpcStage.Beauties) ? checks.allCards() : spiritWaits(),
  ),
  checkBeautyIllPointByType: checks.cardsOfKind,
  checkOneBeautyRP: checks.card,
  checkBeautyUpstartByTemp: checks.card,
  checkCpBeautyAwakeBtnRed: (beauty: number): boolean => App.cpBeauty.rules.awake(beauty).ok,
};

type BeautyChecks = typeof beautyChecks;

declare module "@/core/redpoint/RedPointUtils" {
  interface RedPointChecks extends BeautyChecks {}
}
