/*
 * Declares the routes of the services feature: the parameters each one takes and how its screen is
 * loaded. Both are tied together by route name through the RouteList type. Screens are dynamic
 * imports, so a screen's module is requested when its function is called, not when this table is
 * read.
 */
import type { RouteList } from "core/navigation/routes";

export type ServicesRoutes = {
  ServicesHome: undefined;
  ServiceDetail: { serviceId: number };
  ServiceBooking: ServiceBookingParams;
  MyBookings: undefined;
  MyServices: undefined;
  /** The service to edit. Undefined for a new one. */
  CreateService: { serviceId?: number } | undefined;
  /**
   * The schedule screen takes the same field as its prop, and shows an empty state if it is 0.
   */
  ServiceSchedule: { serviceId: number };
  IncomingBookings: undefined;
};

/** The service, and the channel post that led to it. */
export interface ServiceBookingParams {
  serviceId: number;
  source?: string;
  sourcePostId?: number;
  sourceChannelId?: number;
}

/**
 * Where a subject is set, it names the parameter that holds the service's id.
 */
export const servicesRoutes: RouteList<ServicesRoutes> = {
  ServicesHome: { screen: () => import("./catalogue/ServicesHomeScreen"), transition: "quick" },
  ServiceDetail: { screen: () => import("./page/ServiceDetailScreen"), subject: "serviceId" },
  ServiceBooking: {
    screen: () => import("./bookings/booking/ServiceBookingScreen"),
    subject: "serviceId",
  },
  MyBookings: { screen: () => import("./bookings/mine/MyBookingsScreen") },
  MyServices: { screen: () => import("./provider/list/MyServicesScreen") },
  CreateService: { screen: () => import("./provider/form/CreateServiceScreen"), subject: "serviceId" },
  ServiceSchedule: { screen: () => import("./provider/week/ServiceScheduleScreen"), subject: "serviceId" },
  IncomingBookings: { screen: () => import("./bookings/incoming/IncomingBookingsScreen") },
};
