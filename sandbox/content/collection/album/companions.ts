/*
 * Gives every companion of the roster a card in the Spirits series, with its id as son type and
 * its own quality.
 */
import { AlbumType } from "@/collection/album/albumRows";
import { SkgmType } from "@/shikigami/model/protocol";
import { defineContent } from "../../build/defineContent";
import { COMPANIONS } from "../../shikigami/roster";
import { albumRows } from "./albumRows";

const cards = COMPANIONS.map(({ id, quality }) => ({ masType: SkgmType.Card, sonType: id, qua: quality }));

export default defineContent({ tables: { collectiontemp: albumRows(AlbumType.Spirits, cards) } });
