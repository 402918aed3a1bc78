/*
 * Decides whether a sweep ticket can be used, from a table keyed by goods id. The common switch
 * and the ticket's own must both be open, and a ticket with a tower also needs enough progress in
 * it.
 */
import { App } from "@/core/App";
import { showTip } from "@/core/common/notices";
import { asNumbers } from "@/core/config/configParsers";
import { TemplateManager } from "@/core/config/TemplateManager";
import { isopen } from "@/core/switches/switchTests";

const CHALLENGES_SWITCH = 253;

const TICKETS: Record<number, { switchId: number; tower?: { type: number; tip: string } }> = {
  500402001: { switchId: 187, tower: { type: 7, tip: "campaign88_1" } },
  500402002: { switchId: 189, tower: { type: 8, tip: "campaign88_2" } },
  500402003: { switchId: 190, tower: { type: 9, tip: "campaign88_3" } },
  500402004: { switchId: 296 },
};

export const isSweepTicket = (tid: number): boolean => tid in TICKETS;

/** Whether this sweep ticket can be used now. The player is told what stands in the way. */
export function isCanSweep(tid: number): boolean {
  const ticket = TICKETS[tid];
  if (!ticket || !isopen(CHALLENGES_SWITCH) || !isopen(ticket.switchId)) return false;
  if (!ticket.tower) return true;
  const setting = TemplateManager.getConfigValue(`CHALLENGE_SWEEP_KO_${ticket.tower.type}`);
  if (!setting) return false;
  // Only the first number of the setting counts; an empty list gives floor 0.
  const [floorToPass = 0] = asNumbers(setting);
  // The comparison is strict: with a floor of 10, a current round of 10 fails and 11 passes. An
  // unknown round counts as 0.
  const hasPassed = (App.challenge.getCurRound(ticket.tower.type) ?? 0) > floorToPass;
  if (!hasPassed) showTip(ticket.tower.tip, floorToPass);
  return hasPassed;
}
