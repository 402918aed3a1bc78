/*
 * Compares `LoadingConst.ZONE_KEY` with the known zone keys at each call, so answers follow the
 * key that `LoadingConst.init` sets.
 */
import { LoadingConst } from "./LoadingConst";
import { PlatformZoneKey } from "./PlatformZoneKey";

/**
 * Every key besides `dastra` lands in `morvanZones`, so a zone added to the table makes `isMorvan`
 * true without a change here.
 */
const { dastra, ...morvanZones } = PlatformZoneKey;

/** Which channel publishes this client, by its zone key. */
export const PlatformSnKey = {
  isDastra: () => LoadingConst.ZONE_KEY === dastra,
  isMorvan: () => Object.values<string>(morvanZones).includes(LoadingConst.ZONE_KEY),
  isMorvanIosNative: (): boolean => PlatformSnKey.isMorvan() && LoadingConst.IS_IOS_NATIVE,
  isMorvan_5: () => LoadingConst.ZONE_KEY === morvanZones.morvan_5,
  isMorvan_7: () => LoadingConst.ZONE_KEY === morvanZones.morvan_7,
  isMorvan_8: () => LoadingConst.ZONE_KEY === morvanZones.morvan_8,
  isMorvan_10: () => LoadingConst.ZONE_KEY === morvanZones.morvan_10,
  isMorvan_11: () => LoadingConst.ZONE_KEY === morvanZones.morvan_11,
  isMorvan_12: () => LoadingConst.ZONE_KEY === morvanZones.morvan_12,
};
