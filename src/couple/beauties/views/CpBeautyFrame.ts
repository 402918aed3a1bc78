/*
 * A tab frame with a single page, the beauties' cards. Its red dot also listens for the NPC's
 * state, since the check turns from the spirit to the cards once her stage is done.
 */
import { CardPage } from "@/advance/shared/CardPage";
import { App } from "@/core/App";
import { GEvent } from "@/core/events/GEvent";
import { TabFrame } from "@/widgets/kit/TabFrame";
import { beautyChecks } from "../redPoints";
import { CpBeautyView } from "./CpBeautyView";

export class CpBeautyFrame extends TabFrame {
  constructor(id: string) {
    const events = [...App.cpBeauty.events, GEvent.CP_NPC_STATE, GEvent.TOTAL_FIGHT_CHANGE];
    super(id, [
      {
        key: CardPage.Cards,
        label: "cp_beauty",
        page: () => new CpBeautyView(),
        redDot: { check: beautyChecks.checkBeautyIllPoint, events },
      },
    ]);
  }
}
