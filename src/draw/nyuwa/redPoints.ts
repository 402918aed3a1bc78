/*
 * Decides when the goddess's draw, its login and its packs, and the mini-client draw show a red
 * dot. The two draws need an activity in progress and an affordable single draw; login and packs
 * follow activityRedPoint and give false when their activity does not exist.
 */
import { activityRedPoint } from "@/activity/frame/activityRedPoint";
import { App } from "@/core/App";
import { isopen } from "@/core/switches/switchTests";
import { LuckType } from "@/draw/shared/protocol";
import { NYUWA_LUCK, NYUWA_SWITCH } from "./rules";

/**
 * Without an offer the left side is undefined, which the strict comparison turns into false.
 */
const canDraw = (type: number): boolean => App.lottery.offer(type, 1)?.affordable === true;

export const nyuwaChecks = {
  checkNyuwaRP: (): boolean =>
    isopen(NYUWA_SWITCH, false) && App.nyuwa.mainFunny?.isProcessing === true && canDraw(NYUWA_LUCK),
  checkNyuwaLoginRed(): boolean {
    const { loginFunny } = App.nyuwa;
    return loginFunny !== undefined && activityRedPoint(loginFunny);
  },
  checkNyuwaPackRed(): boolean {
    const { packFunny } = App.nyuwa;
    return packFunny !== undefined && activityRedPoint(packFunny);
  },
  checkWxNyuwaRed: (): boolean =>
    App.funny.getCurrExLotFunnyVo()?.isProcessing === true && canDraw(LuckType.MiniClient),
};
