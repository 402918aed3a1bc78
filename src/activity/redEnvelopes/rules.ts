import { sequence, sumOf } from "@/core/utils/lists";
import type { RedEnvelopesInfo } from "./protocol";

export const RED_ENVELOPES_SWITCH = 308;

export const ENVELOPE_DAYS = sequence(7, 1);
/** So many gifts of the one-yuan activity must have been reached before the money is paid out. */
export const GIFTS_FOR_CASH = 7;

export const isOpened = ({ sb = 0 }: RedEnvelopesInfo, day: number): boolean => Boolean(sb & (1 << (day - 1)));

export const totalAmount = (info: RedEnvelopesInfo): number => sumOf(ENVELOPE_DAYS, (day) => info[`m_${day}`] ?? 0);
