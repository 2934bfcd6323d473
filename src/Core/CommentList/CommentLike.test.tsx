import { render, screen } from 'tests/screenTest';
import CommentLike from './CommentLike';

test.each([true, false])(
  'a screen reader says that the comment is liked (optimistic: %s)',
  async (isOptimistic) => {
    await render(<CommentLike type="comment" localId="c1" isLike={1} isOptimistic={isOptimistic} />);
    screen.getByRole('button', { name: '赞这条评论', selected: true });
  },
);
