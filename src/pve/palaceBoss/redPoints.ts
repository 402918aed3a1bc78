import { App } from "@/core/App";
import { whileOpen } from "@/core/redpoint/RedPointUtils";
import { BossSwitch } from "../bossHall/protocol";
import { PALACE_TICKET } from "./protocol";

/** The palace is open, and the player could open a hoard. */
export const checkPalaceBoss = whileOpen(
  BossSwitch.Palace,
  () => App.campaign.getPalaceIsOpen() && App.goods.getCountByTId(PALACE_TICKET) > 0,
);
