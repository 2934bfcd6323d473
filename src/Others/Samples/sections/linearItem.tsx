/*
 * Shows the linear list item with albums and with tracks from `FromStore`, and varies the rank,
 * the listen count and the age of a track. The numbers in each array also serve as React keys, so
 * they have to differ from each other.
 */
import AlbumInfoLinearItem from 'src/Core/AlbumInfoLayout/AlbumInfoLinearItem';
import { ItemDataType } from 'src/Core/Interface/iEntity';
import FromStore from './FromStore';

const hour = 3600;

export const samples = [
  {
    title: 'Albums in a list, with and without ranks',
    // Needs at least seven albums, one for each rank in the array. The second row gets a listen
    // count of 0 in place of its own.
    render: (darkMode: boolean) => (
      <FromStore>
        {({ albums }) =>
          [1, 2, 3, 4, 10, 100, 0].map((albumIndex, index) => (
            <AlbumInfoLinearItem
              key={albumIndex}
              dataType={ItemDataType.album}
              albumData={albums[index]}
              albumIndex={albumIndex}
              listenCount={index === 1 ? 0 : albums[index].albumInfoExtra?.listenCount}
              logConfig={{}}
              darkMode={darkMode}
            />
          ))
        }
      </FromStore>
    ),
  },
  {
    title: 'Tracks in a list',
    render: (darkMode: boolean) => (
      <FromStore>
        {({ tracks }) =>
          [0.1, 2, 30, 900].map((hours, index) => {
            // Seconds since 1970, counted back from now so that the ages stay the same on any day:
            // 0.1 hours is 360 seconds ago, 900 hours is 37.5 days ago.
            const srcCtime = Math.round(Date.now() / 1000 - hours * hour);
            const track = tracks[index];
            return (
              <AlbumInfoLinearItem
                key={hours}
                dataType={ItemDataType.track}
                trackData={{ ...track, trackInfo: { ...track.trackInfo, srcCtime } }}
                albumIndex={index < 2 ? index + 1 : 0}
                logConfig={{}}
                darkMode={darkMode}
              />
            );
          })
        }
      </FromStore>
    ),
  },
];
