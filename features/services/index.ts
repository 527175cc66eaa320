export type { Booking, BookingRequest, BookingStatus, BookingsPage } from "./bookings/bookingRecords";
export { nameCategory } from "./categoryLook";
export type { ServiceBookingParams } from "./routes";
export { sortSeminars, type UpcomingSeminar } from "./seminarDates";
export type {
  BookableService,
  DaySchedule,
  ServiceRequest,
  ServiceScheduleEntry,
  ServiceSlotDay,
  ServicesPage,
  ServiceTariff,
  ServiceWeeklySchedule,
  WeekDay,
} from "./serviceRecords";
export { categories as serviceCategories, isSeminar } from "./serviceRecords";
export { servicesService } from "./servicesService";
