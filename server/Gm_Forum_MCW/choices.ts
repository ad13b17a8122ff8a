import type { CategoryRec } from '../../app/Gm_Forum_CS/records';
import { GetCategories, GetNetworkTypes } from '../../app/Gm_Forum_MCW/serverActions';
import type { Value } from '../../app/runtime/records/record';
import { answer } from '../calls/answer';
import { all } from '../database';

interface Page {
  MaxRecords: number;
  StartIndex: number;
}

const choices = (List: string, { MaxRecords, StartIndex }: Page) => all<Value<typeof CategoryRec>>`
  SELECT ID AS Id, Name AS Label, ID AS "Order", IsActive AS Is_Active FROM Choice
  WHERE List = ${List} AND IsActive ORDER BY ID LIMIT ${Math.max(0, MaxRecords)} OFFSET ${StartIndex}`;

answer(GetCategories, (page) => ({ List: choices('ForumCategory', page).map((Category) => ({ Category })) }));
answer(GetNetworkTypes, (page) => ({ List: choices('ForumNetwork', page).map((NetworkTypes) => ({ NetworkTypes })) }));
