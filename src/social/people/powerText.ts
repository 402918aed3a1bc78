import { Language } from "@/core/text/Language";
import { StringUtil } from "@/core/utils/StringUtil";

/** Somebody's power with its name, as a bare number beside a player could be anything. */
export const powerText = (cap: number): string => Language.getString("appell16", StringUtil.formatNumber_4(cap));
