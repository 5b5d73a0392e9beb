/*
 * Hands a GraphQL client down the tree through a context. The context starts out undefined, so
 * useGraphqlClient throws where no provider stands above, and its callers need no check.
 */
import { createContext, type ReactNode, useContext } from 'react';
import type { GraphqlClient } from '../core/backend/graphql';

const GraphqlContext = createContext<GraphqlClient | undefined>(undefined);

export const GraphqlProvider = ({ client, children }: { client: GraphqlClient; children: ReactNode }) => (
  <GraphqlContext value={client}>{children}</GraphqlContext>
);

export function useGraphqlClient(): GraphqlClient {
  const client = useContext(GraphqlContext);
  if (!client) throw new Error('There is no GraphqlProvider above this component');
  return client;
}
