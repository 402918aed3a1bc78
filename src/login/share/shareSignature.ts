import { GMD5 } from "./GMD5";

/** What a shared link carries. */
export interface ShareQuery {
  shareUID: number;
  shareOpenID: string;
  shareTime: number;
}

/** A checksum that shows a link to be whole. Anybody can compute it, so the server trusts nothing for its sake. */
export function shareSignature({ shareUID, shareOpenID, shareTime }: ShareQuery): string {
  return GMD5.hex(`${shareUID}|${shareOpenID}|${shareTime}`);
}
