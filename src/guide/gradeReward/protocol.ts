import { request } from "@/core/net/messages";

export const GradeRewardRequest = { claim: request<[null, masterType: number, sonType: number]>(929) };
