import { push, request } from "@/core/net/messages";
import type { RobotPayload } from "@/pve/campaign/robots";
import type { PersonCard } from "@/social/people/PersonCard";
import type { Seat } from "../palace";

/** The scene type of its fights. */
export const SEAT_SCENE = 83;

export const SeatPhase = { Held: 0, Ready: 1, Contest: 2 } as const;

/** A seat as one player sees it. */
export interface SeatRecord {
  /** The holder, or 0. */
  uid: number;
  my?: PersonCard;
  couple?: PersonCard;
  /** The kings beside the emperor. */
  fg?: PersonCard[];
  /** The server second at which the next contest begins, or at which the present one has begun. */
  bt: number;
  /** A `SeatPhase`. */
  phase: number;
  /** Whether the seat can be challenged now. */
  open: boolean;
  /** The challenges left, and the most that the player can hold. */
  count: number;
  max: number;
  worshiped: boolean;
  /** Whether the player has claimed what everybody gets before the contest. */
  claimed: boolean;
  /** Before a contest, who has the most of the power that it compares. For a guilds' seat, who leads its list. */
  lead?: PersonCard;
}

export const SeatPush = {
  seats: push<Partial<Record<Seat, SeatRecord>>>(32631),
  /** Whom the player fights for a seat. */
  rival: push<{ seat: number; robot: RobotPayload }>(32632),
  /** The holder of a seat has come online. */
  arrived: push<{ seat: number; holder: PersonCard }>(32633),
};

export const SeatRequest = {
  /** The argument is always 0. */
  refresh: request<[0]>(32631),
  challenge: request<[seat: number]>(32632),
  /** A `MapOutcome`. */
  report: request<[result: number]>(32633),
  useTickets: request<[seat: number, count: number]>(32634),
  claimForAll: request<[seat: number]>(32635),
  worship: request<[seat: number]>(32636),
};
