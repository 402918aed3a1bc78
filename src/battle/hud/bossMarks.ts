import { App } from "@/core/App";
import { Language } from "@/core/text/Language";
import { Color } from "@/core/utils/Color";
import { ComConst } from "@/core/utils/ComConst";
import type { MonsterVO } from "../records/MonsterVO";
import { expeditionProgressSlot } from "./hudSlots";

const EXPEDITION_NODE_TYPE = 102;
const DEFAULT_HEAD = 1;
const GodForceTip = { Reached: 5, Short: 6 } as const;
const GOD_FORCE_TEXT_BY_SCENE: Partial<Record<number, string>> = { 111: "godforce0", 97: "godforce1", 98: "godforce1" };

export interface BossIdentity {
  icon: number | string;
  name: string;
  /** The kind of title that stands in place of the head. */
  title?: number;
}

/** Who the bar says the boss is. An expedition's boss changes with the war band's progress. */
export function bossIdentity({ nodeType, p3, icon, name, forward }: MonsterVO): BossIdentity {
  if (nodeType !== EXPEDITION_NODE_TYPE || !p3) return { icon: icon || DEFAULT_HEAD, name, title: forward };
  const guises = String(p3).split(ComConst.SPL2);
  const progress = expeditionProgressSlot.get()?.() ?? 0;
  const [head, alias = ""] = guises[progress % guises.length]?.split(ComConst.SPL1) ?? [];
  return { icon: head || DEFAULT_HEAD, name: alias };
}

/** The picture of the god-force button; empty for a boss that demands none. */
export function godForceMark(boss: MonsterVO): string {
  if (boss.attr.attr_god_force <= 0) return "";
  return ownGodForce() >= boss.attr.attr_god_force ? "core_json.core_god3_png" : "core_json.core_god5_png";
}

export function showGodForceTip(boss: MonsterVO): void {
  const [own, demand] = [ownGodForce(), boss.attr.attr_god_force];
  const key = GOD_FORCE_TEXT_BY_SCENE[App.scene.sceneType] ?? "godforce2";
  const text = Language.getString(key, own >= demand ? Color.C : Color.D, own, demand);
  void App.ui.showPopupByName("GodForceTips", [own >= demand ? GodForceTip.Reached : GodForceTip.Short, text]);
}

export function showWeaknessTip(boss: MonsterVO): void {
  void App.ui.showPopupByName("GodForceTips", [boss.foible]);
}

function ownGodForce(): number {
  return App.player.playerAttrsInfo.god_force;
}
