/*
 * Shows the steps for making a game and a button that copies the address to open on a computer.
 * The full address is copied, while the texts show it without its scheme.
 */
import { resolveGatewayOrigin } from '@/data/build/env';
import { at } from '@/data/locale/arcadeCatalog';
import { Button } from '@/ui/controls/Button';
import { Text } from '@/ui/controls/Text';
import { ArcadeShellPage } from '@/ui/page/ArcadeShellPage';
import { Card } from '@/ui/page/Card';
import { useCopy } from '@/ui/useCopy';

const COPIED_MS = 1800;

/** How a game is made, on a computer. */
export function ArcadeNewScreen() {
  const address = `${resolveGatewayOrigin().replace(/\/+$/, '')}/dovex`;
  const link = address.replace(/^https?:\/\//, '');
  const copyLabel = at('arcade.new.copyLink', { link });
  // The button's visible label changes while this is set; its accessibility label keeps naming the
  // action.
  const [isCopied, copy] = useCopy(address, COPIED_MS);

  return (
    <ArcadeShellPage title={at('arcade.new.title')}>
      <Card testID="arcade-new-steps" title={at('arcade.new.leadTitle')}>
        <Text>{at('arcade.new.step1')}</Text>
        <Text>{at('arcade.new.step2')}</Text>
        <Text>{at('arcade.new.step3')}</Text>
      </Card>
      <Button
        testID="arcade-new-copy-link"
        label={isCopied ? at('arcade.new.copied') : copyLabel}
        accessibilityLabel={copyLabel}
        onPress={copy}
      />
      <Text testID="arcade-new-or-open" tone="secondary">
        {at('arcade.new.orOpen', { link })}
      </Text>
    </ArcadeShellPage>
  );
}
