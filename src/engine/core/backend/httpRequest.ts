/*
 * Sends one request under a time limit and resolves with status and body, whatever the status is.
 */
import { withTimeLimit } from '../../../platform/timeLimits';
import { parseJson } from '../values';

export interface HttpAnswer {
  status: number;
  /** The parsed body, or its text where it is no JSON. */
  data: unknown;
}

export async function sendRequest(address: string, request: RequestInit = {}): Promise<HttpAnswer> {
  const end = new AbortController();
  const answer = async () => {
    const response = await fetch(address, { ...request, signal: end.signal });
    const text = await response.text();
    const parsed = parseJson(text);
    return { status: response.status, data: parsed === undefined ? text : parsed };
  };
  try {
    return await withTimeLimit('request', answer());
  } finally {
    // After a time-out the fetch is still running, and this ends it; after a complete answer it
    // changes nothing.
    end.abort();
  }
}
