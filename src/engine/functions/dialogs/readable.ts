/** Steps hand failures on as error objects. People are to read the message, not the "{}" of their JSON text. */
export const readable = (value: unknown): unknown => (value instanceof Error ? value.message : value);
