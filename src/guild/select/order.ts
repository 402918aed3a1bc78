import type { GuildSummary } from "../model/protocol";

/** Higher level first, then a leader of higher SVIP grade, then what has been built up, then the older guild. */
export const byStanding = (a: GuildSummary, b: GuildSummary): number =>
  b.g - a.g || b.svip - a.svip || b.swd - a.swd || a.id - b.id;
