import { StaticData } from "@/core/config/StaticData";
import { GApp } from "@/core/GApp";
import { random } from "@/engine/time/random";
import type { StateKey } from "../../records/BattleAttr";
import type { BattleAvo } from "../../records/BattleAvo";
import type { BuffEffect } from "../BuffActiveUtils";
import type { BuffInfo } from "../BuffInfo";
import { isThePlayer } from "./isThePlayer";

declare module "@/core/config/StaticData" {
  interface StaticValues {
    /** What the player may say on transforming. */
    TRANS_BODY_POP: readonly string[];
  }
}

const DARK_SUMMON_SLOT = 5;
const LIGHT_SUMMON_SLOT = 6;

interface State extends Pick<BuffEffect, "longerBy"> {
  flag: StateKey;
  /** The stem of the unit's fields that keep the start and the end. */
  times?: "henshin" | "henshin2" | "ssummon" | "lsummon";
  begin?(target: BattleAvo, buff: BuffInfo): void;
  end?(target: BattleAvo): void;
}

/** Keeps a unit in a state until the last buff that asks for it has ended. */
function stateEffect({ flag, times, longerBy, begin, end }: State): BuffEffect {
  return {
    longerBy,

    active(buff) {
      const { target } = buff;
      if (!target || !buff.temp) return false;
      target.attr.toBuffAttr({ [flag]: 1 });
      if (times) {
        target[`${times}_st`] = buff.st;
        target[`${times}_et`] = buff.et;
      }
      begin?.(target, buff);
      return true;
    },

    invalid(buff) {
      const { target } = buff;
      if (!target || !buff.temp) return;
      if (target.attr.listActiveBuffs(buff.type).some((other) => other !== buff)) return;
      target.attr.toBuffAttr({ [flag]: 0 });
      // A new fight cuts it short.
      if (times) target[`${times}_et`] = Math.min(target[`${times}_et`], GApp.timer);
      end?.(target);
    },
  };
}

function summonEffect(stem: "ssummon" | "lsummon", slot: number): BuffEffect {
  return stateEffect({
    flag: `${stem}_state`,
    times: stem,
    longerBy: `${stem}_time`,
    begin: ({ view }) => view?.summonSkgmStart?.(slot),
    end: ({ view }) => view?.summonSkgmOver?.(slot),
  });
}

function resetTransformation(target: BattleAvo, gauge: number): void {
  target.henshin_power = gauge;
  target.henshin_dmg = 0;
  target.attr.turnupCount = 0;
}

/** Transformation: a role into its own other form, and any other unit into the model that `typeP4` names. */
export const BuffActive_200 = stateEffect({
  flag: "henshin_state",
  times: "henshin",
  longerBy: "henshin_time",
  begin(target, { temp }) {
    resetTransformation(target, 0);
    target.view?.buffTransform?.(temp?.typeP4);
    const line = isThePlayer(target) && random.pick(StaticData.TRANS_BODY_POP);
    if (line) target.view?.chatPop?.(line);
  },
  end(target) {
    resetTransformation(target, target.attr.t_henshin_power);
    target.view?.transformOver?.();
  },
});

export const BuffActive_232 = summonEffect("ssummon", DARK_SUMMON_SLOT);
export const BuffActive_233 = summonEffect("lsummon", LIGHT_SUMMON_SLOT);

/** A stun. */
export const BuffActive_246 = stateEffect({
  flag: "dizzy_state",
  begin: ({ view }) => view?.showDizzyEffect(),
  end: ({ view }) => view?.hideDizzyEffect(),
});

/** Turns the target into the model that `typeP4` names. */
export const BuffActive_250 = stateEffect({
  flag: "henshin2_state",
  times: "henshin2",
  begin: ({ view }, { temp }) => view?.buffChangeAvatar?.(temp?.typeP4 ?? ""),
  end: ({ view }) => view?.changeAvatarOver?.(),
});

export const invincibility = stateEffect({ flag: "invincible_state" });
