import type { Player, World } from "@sandbox/server/runtime";
import { BandDeed, BandNews } from "@/warband/model/news";
import { mostApplicants } from "@/warband/model/rules";
import { refuseOutdated, refuseWithTip } from "../core/notices";
import { breakNews } from "../social/mail/breakNews";
import { isResident, type Person, personById } from "../social/people/people";
import { allBands, type Band, bandChanged, bandOf, enrol, isFull, strike } from "./bands";
import { sendBand, sendBandList, sendInvitations, tellBand } from "./info";
import { reachDeed, tellBandNews } from "./records";

export function ensureFree(player: Player): void {
  if (bandOf(player)) refuseWithTip("bt37");
}

export function apply(band: Band, person: Person): void {
  if (band.applicants.includes(person.id)) refuseWithTip("band_applied_already");
  if (isFull(band) || band.applicants.length >= mostApplicants()) refuseOutdated("bt28", sendBandList);
  band.applicants.push(person.id);
  tellBand(person.world, band);
}

/** Takes the person in, and ends all that person's applications and invitations. */
export function admit(band: Band, person: Person): void {
  if (isFull(band)) refuseWithTip("bt28");
  enrol(band, person);
  tellBandNews(person.world, band, BandNews.Joined, person.name);
  reachDeed(person.world, band, BandDeed.Members, band.members.length);
  settle(band, person);
}

/** For somebody who has applied or was invited, and is glad to hear that he belongs. */
export function acceptApplicant(band: Band, person: Person): void {
  admit(band, person);
  breakNews(person, { key: "band_admitted", args: [band.name] }, "tip");
}

/** The applicant can look for another band, or ask again. */
export function decline(band: Band, person: Person): void {
  withdraw(person.world, band, person.id);
  breakNews(person, { key: "band_declined", args: [band.name] }, "tip");
  if (!isResident(person) && person.online) person.beforeCommit(sendBandList);
}

/** What follows for a person who has entered a band. */
export function settle(band: Band, person: Person): void {
  const { world, id } = person;
  for (const other of allBands(world)) withdraw(world, other, id);
  tellBand(world, band);
  if (isResident(person)) return;
  person.beforeCommit(sendInvitations);
  bandChanged.emit(person);
}

export function withdraw(world: World, band: Band, id: number): void {
  band.invited = band.invited.filter((invited) => invited !== id);
  if (!band.applicants.includes(id)) return;
  band.applicants = band.applicants.filter((applicant) => applicant !== id);
  tellBand(world, band);
}

/** Ends a membership. The last member takes the band along. */
export function part(band: Band, person: Person): void {
  const { world } = person;
  strike(band, person);
  tellBand(world, band);
  if (band.members.length === 0) forgetInvited(world, band);
  if (isResident(person)) return;
  person.beforeCommit(sendBand);
  bandChanged.emit(person);
}

/** Nobody can answer a band that is gone. */
function forgetInvited(world: World, { invited }: Band): void {
  for (const person of invited.map((id) => personById(world, id))) {
    if (!isResident(person)) person.beforeCommit(sendInvitations);
  }
}
