/*
 * Connects trips and stays to the API. One `Yatras` instance serves both the trip routes and the
 * demo trips; stays need just the core.
 */
import type { FastifyInstance } from "fastify";
import type { Core } from "../core/core";
import { demoTrips } from "./demoTrips";
import { stays } from "./stays";
import { trips } from "./trips";
import { Yatras } from "./yatras";

/** Pilgrimages and accommodation for pilgrims. */
export function travel(api: FastifyInstance, core: Core) {
  const yatras = new Yatras(core);
  core.demo.set("trips", (people) => demoTrips(core, yatras, people));
  trips(api, core, yatras);
  stays(api, core);
}
