import { Language } from "@/core/text/Language";
import { GlobalUtils } from "@/core/utils/GlobalUtils";

const DIGITS = 6;

export const ticketNumber = (number: number): string => GlobalUtils.addZero(number, DIGITS);

export const luckyNumber = (number: number): string => Language.getString("jewelbowl13", ticketNumber(number));
