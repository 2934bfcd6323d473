export { default } from 'src/Player/AlbumDetailV2/loggers/useAlbumDetailOssLog';
