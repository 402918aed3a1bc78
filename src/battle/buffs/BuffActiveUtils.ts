import type { AttrKey } from "@/core/attributes/attributeKeys";
import { Registry } from "@/core/features/Registry";
import { GApp } from "@/core/GApp";
import type { BuffInfo } from "./BuffInfo";

const DEFAULT_INTERVAL = 1000;

export interface BuffEffect {
  /** Answers whether the effect took place. */
  active(buff: BuffInfo): boolean;
  /** Undoes it. */
  invalid(buff: BuffInfo): void;
  /** Set for an effect that takes place after each interval, such as damage over time. Any other does so at once. */
  readonly repeats?: boolean;
  /** The attribute of the carrier that makes such buffs last longer, unless their row names one. */
  readonly longerBy?: AttrKey;
}

/** What a buff does, by the effect type of its row. */
export const buffEffects = new Registry<number, BuffEffect>("buff effects");

/** When buffs take effect. */
export const BuffActiveUtils = {
  checkActiveCon(buff: BuffInfo): boolean {
    if (!buffEffects.get(buff.type)?.repeats) return buff.actconCount === 0;
    // Frames are not whole milliseconds long: without rounding, every other tick would wait for one more pass.
    const interval = buff.temp?.actconValue ?? DEFAULT_INTERVAL;
    return Math.round(GApp.timer - buff.preTime) >= interval;
  },

  buffActive(buff: BuffInfo): boolean {
    buff.actconCount++;
    return buffEffects.get(buff.type)?.active(buff) ?? false;
  },

  buffInvalid(buff: BuffInfo): void {
    buffEffects.get(buff.type)?.invalid(buff);
    buff.actconCount = 0;
  },
};
