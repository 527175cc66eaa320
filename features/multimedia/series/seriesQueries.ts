/*
 * Builds query options for the series list and for a single series, with the user id first in the
 * key so that users don't share cached answers.
 */
import { queryOptions } from "@tanstack/react-query";
import { multimediaService } from "../catalogue/multimediaService";

/**
 * This key is a prefix of the one in seriesQuery, so invalidating it by prefix also reaches the
 * details of each series.
 */
export const seriesListQuery = (userId: number | undefined) =>
  queryOptions({
    queryKey: [userId, "media", "series"],
    queryFn: () => multimediaService.getSeries(),
  });

/** With its seasons and their episodes. */
export const seriesQuery = (userId: number | undefined, seriesId: number) =>
  queryOptions({
    queryKey: [userId, "media", "series", seriesId],
    queryFn: () => multimediaService.getSeriesDetails(seriesId),
  });
