/** The server's answer to a download was not the file. */
export class DownloadError extends Error {
  constructor(readonly status: number) {
    super(`The download was answered with status ${status}`);
  }
}
