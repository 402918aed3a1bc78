import type { AttributeTemp } from "@/core/config/rows";
import { PLAIN_QUALITY, qualityArt } from "@/core/goods/qualities";

/** The mark of a blessing's quality. */
export const blessingArt = (record: AttributeTemp | undefined): string => qualityArt(record?.quality ?? PLAIN_QUALITY);
