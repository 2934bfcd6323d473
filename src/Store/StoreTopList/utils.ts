export {
  writeItemAtPosition as writeItemOssLog,
  writeSectionAtPosition as writeSectionOssLog,
} from 'src/Core/OssLog/listReports';
