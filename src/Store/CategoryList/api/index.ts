export * from 'src/Store/ClassificaitonHomePage/api';
