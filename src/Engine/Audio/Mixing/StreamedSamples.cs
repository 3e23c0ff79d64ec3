/*
 * Plays a loop from disk with two pages in memory for each reader. Read copies from the current
 * page on the caller's thread; when the position enters the next page, it swaps the two and Turn
 * queues the refill of the one that was heard. Execute fills that page on a pool thread and sets
 * its Number last, which hands it back to Read. Until then Read gives false instead of waiting.
 */
using System.Runtime.InteropServices;
using Engine.Hosting;
using Microsoft.Win32.SafeHandles;

namespace Engine.Audio.Mixing;

/// <summary>A long loop that stays on disk. A voice that plays it holds the page that is heard and the next one.</summary>
sealed class StreamedSamples(SafeFileHandle file, int offset, int channels, int length) : Samples(channels, length)
{
    public override ISampleReader Open() => new Reader(file, offset, Channels, Length);

    sealed class Reader : ISampleReader, IThreadPoolWorkItem
    {
        // Three seconds: time enough for a slow disk.
        const int PageLength = 3 * SoundClip.Rate;

        readonly SafeFileHandle file;
        readonly int offset, channels, length;
        /// <summary>
        /// The pool thread writes only to next, and only while its Number is Unread; Read swaps the
        /// pages after that has ended.
        /// </summary>
        Page current, next;

        public Reader(SafeFileHandle file, int offset, int channels, int length)
        {
            (this.file, this.offset, this.channels, this.length) = (file, offset, channels, length);
            // What a voice reads at once may begin on one page and end on the next.
            var size = (PageLength + Voice.LongestWindow) * channels;
            (current, next) = (new Page(size), new Page(size));
            Turn(to: 0);
        }

        public bool Read(int frame, Span<short> target, bool loops)
        {
            var page = frame / PageLength;
            if (current.Number != page)
            {
                if (next.Number != page)
                    return false;
                (current, next) = (next, current);
                // After the last page comes the first. With three-second pages, a loop of 7
                // seconds runs 0, 1, 2, 0.
                Turn((page + 1) * PageLength < length ? page + 1 : 0);
            }
            // The frame may be the last of its page: the extra frames behind each page hold the
            // rest of the window.
            current.Samples.AsSpan((frame - page * PageLength) * channels, target.Length).CopyTo(target);
            return true;
        }

        void Turn(int to)
        {
            // Number must be cleared before the work is queued, or Read could take old samples for
            // the new page.
            next.Number = Page.Unread;
            next.Wanted = to;
            ThreadPool.UnsafeQueueUserWorkItem(this, preferLocal: false);
        }

        void IThreadPoolWorkItem.Execute()
        {
            var page = next;
            try
            {
                Fill(MemoryMarshal.AsBytes(page.Samples.AsSpan()), (long)page.Wanted * PageLength * channels * sizeof(short));
                // The volatile write comes after the samples, so a thread that sees the number
                // sees them too. After a failed read it stays Unread, and Read gives false once it
                // needs this page.
                page.Number = page.Wanted;
            }
            catch (Exception exception) when (exception is IOException or ObjectDisposedException)
            {
                Log.Warning($"The music stops, because its file can't be read: {exception.Message}");
            }
        }

        void Fill(Span<byte> target, long at)
        {
            var end = (long)length * channels * sizeof(short);
            // A read may bring less than was asked for, and none goes past the end of the loop:
            // there the position returns to 0, so the last page continues with the beginning.
            while (target.Length > 0)
            {
                var part = target[..(int)Math.Min(target.Length, end - at)];
                var read = RandomAccess.Read(file, part, offset + at);
                if (read == 0)
                    throw new EndOfStreamException("it is too short");
                target = target[read..];
                at = (at + read) % end;
            }
        }
    }

    sealed class Page(int size)
    {
        public const int Unread = -1;

        public readonly short[] Samples = new short[size];
        public volatile int Number = Unread;
        public int Wanted;
    }
}
