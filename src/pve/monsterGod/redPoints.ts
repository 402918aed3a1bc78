/*
 * Tells whether the monster god is up, once as the bare state and once tied to the monster switch
 * for red dots.
 */
import { App } from "@/core/App";
import { whileOpen } from "@/core/redpoint/RedPointUtils";
import { MonsterGodState } from "../campaign/protocol";
import { MONSTER_SWITCH } from "../monsterCamp/protocol";

export const isGodOut = (): boolean => App.campaign.monsterGodInfo.state === MonsterGodState.Up;

export const checkMonsterGodOut = whileOpen(MONSTER_SWITCH, isGodOut);
