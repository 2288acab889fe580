import { MODULE_Common_Enum as Module } from '#proxy/CommonProto';
import * as FriendPetProto from '#proxy/FriendPetProto';
import { feature } from '../../Feature';
import { requireOpen } from '../player/unlocks';
import { timesOf } from './times';

feature(FriendPetProto, {
  GetFriendPetInfo({ player }) {
    requireOpen(player, Module.FriendPet);
    return { timesInfo: timesOf(player) };
  },
});
