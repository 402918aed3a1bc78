/** The master type of the collection's gift packs. They are taken like any other pack. */
export const SUIT_PACK_TYPE = 14;
