/*
 * Puts a ticket's number, as `ticketNumber` writes it, into its text.
 */
import { Language } from "@/core/text/Language";
import { ticketNumber } from "./rules";

export const luckyNumber = (number: number): string => Language.getString("jewelbowl13", ticketNumber(number));
