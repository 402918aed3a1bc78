import { request } from "@/core/net/messages";

export const GradeRewardRequest = {
  /** Takes the gift for activating a card, of any system. */
  claim: request<[null, masterType: number, sonType: number]>(929),
};
