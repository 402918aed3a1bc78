import { request } from "@/core/net/messages";

/** How often a day each boss pays: the rewards of these privilege rows, added up. */
export const PERSONAL_VICTORIES = { masterType: 59, sonType: 64 } as const;
/** Whoever reaches the first of these need not fight a boss that he has beaten before. */
export const PERSONAL_SWEEP = { masterType: 61, sonType: 64 } as const;

/** Sweeps all bosses that can be swept, as often as they still pay today. */
export const PersonalBossRequest = { sweep: request(32221) };
