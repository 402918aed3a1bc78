import { request } from "@/core/net/messages";

export const ACTIVITY_CAMP_SWITCH = 136;

export const ActivityCampRequest = {
  /** Clears the next camp without a fight, for noble players. */
  sweep: request<[campId: number]>(32322),
};

/** The preview key of what a whole chapter earns. */
export const chapterKey = (chapter: number): string => `activity_camp_${chapter}`;
