/** A table that the store made: fetched from `url` and opened outside the app. */
export interface AnalyticsReport {
  file_file_name: string;
  file_content_type: string;
  url: string;
}
