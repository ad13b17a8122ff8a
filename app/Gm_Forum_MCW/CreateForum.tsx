import { useState } from 'react';
import { SelectGradum } from '../NativeSelect/SelectGradum';
import { ask } from '../runtime/calls/call';
import { type Question, useAnswer } from '../runtime/questions/answer';
import { listIn } from '../runtime/questions/listState';
import type { Value } from '../runtime/records/record';
import { ActionButton } from '../ui/buttons/ActionButton';
import { TextField } from '../ui/forms/Field';
import { MissingLists } from '../ui/forms/MissingLists';
import { optionsOf } from '../ui/forms/options';
import { TextArea } from '../ui/forms/TextArea';
import { Stack } from '../ui/frames/Stack';
import styles from './Forum.module.css';
import { GetCategories, GetNetworkTypes } from './serverActions';

const allRows = { MaxRecords: 100, StartIndex: 0 };

const categories: Question<Value<typeof GetCategories.outputs>> = {
  name: 'forum categories',
  kind: GetCategories.outputs,
  ask: () => ask(GetCategories, allRows),
};
const networks: Question<Value<typeof GetNetworkTypes.outputs>> = {
  name: 'forum networks',
  kind: GetNetworkTypes.outputs,
  ask: () => ask(GetNetworkTypes, allRows),
};

/** The form for a forum post. Posting isn't possible yet, and a notice at the top says so. */
export function CreateForum() {
  const categoryList = listIn(useAnswer(categories), ({ List }) => List.map(({ Category }) => Category));
  const networkList = listIn(useAnswer(networks), ({ List }) => List.map(({ NetworkTypes }) => NetworkTypes));
  const [TextVar, setTitle] = useState('');
  const [TextVar2, setText] = useState('');
  const [VarCategory, setCategory] = useState('0');
  const [VarNetwork, setNetwork] = useState('0');
  return (
    <Stack>
      <p className={styles.notice}>Posting isn't open yet. Have a look at the form, but nothing you write here will be kept or sent.</p>
      <TextField label="Title" value={TextVar} onChange={setTitle} />
      <TextArea label="What is it about?" rows={6} value={TextVar2} onChange={setText} />
      <MissingLists lists={[categoryList, networkList]} />
      <SelectGradum label="Category" Options={optionsOf(categoryList, ({ Label }) => Label)} SelectedCode={VarCategory} OnItemChange={setCategory} />
      <SelectGradum label="Who can read it?" Options={optionsOf(networkList, ({ Label }) => Label)} SelectedCode={VarNetwork} OnItemChange={setNetwork} />
      <ActionButton isDisabled>Post</ActionButton>
    </Stack>
  );
}
