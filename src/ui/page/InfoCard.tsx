import { Text } from '@/ui/controls/Text';

import { Card } from './Card';

type InfoCardProps = { title: string; body: string };

/** A notice: signed out, nothing here, something failed. */
export const InfoCard = ({ title, body }: InfoCardProps) => (
  <Card title={title}>
    <Text tone="secondary">{body}</Text>
  </Card>
);
