import { App } from "@/core/App";
import { ActivityType } from "../model/ActivityType";
import { ChargeLotteryRequest } from "./protocol";

/** Fills the pool: for each level, the places of the chosen prizes. */
export const sendChoices = (choices: number[][]): void =>
  App.socket.sendArgs(ChargeLotteryRequest.choose, ActivityType.ChargeLottery, choices);
