import { request } from "@/core/net/messages";

export const ChallengeCampRequest = {
  /** Clears the next floor of a camp without a fight. */
  knockOut: request<[mapId: number]>(32320),
  /** Sweeps the cleared chapters of a `ChallengeFamily`, for at most so much jade. */
  wipe: request<[kind: number, price: number]>(32321),
};

/** The go-to links to the sub tabs, in their order. */
export const CHALLENGE_JUMP = 32310;
