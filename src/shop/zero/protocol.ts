import { push } from "@/core/net/messages";
import type { entryKey } from "../packs/protocol";

/** What has been bought, and for each pack the server second at which its price comes back. */
export interface ZeroPackEntry {
  [bought: `p_${number}`]: number[] | undefined;
  [until: `gd_${number}`]: number | undefined;
}

export type ZeroPackInfo = Partial<Record<ReturnType<typeof entryKey>, ZeroPackEntry>>;

export const ZeroPackPush = { state: push<ZeroPackInfo>(32720) };
