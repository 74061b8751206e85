/*
 * Packs float samples into 64-bit slices and back: each slice holds a 4-bit scale and twenty 3-bit
 * codes for one channel. A code stands for the miss between a sample and a Predictor's guess.
 * Packing and unpacking run the same Predictor over the same rebuilt samples, so a change to
 * Guess, Learn or the tables must fit both. Pack writes the predictors' state at the head of each
 * block and ReadBlock loads it there, so a block needs nothing from the one before. AudioClip
 * calls ReadHeader for the length; Voice calls ReadBlock when its place enters another block.
 */
using System.Buffers.Binary;

namespace Engine;

/// <summary>
/// A small codec for sound: 3.2 bits a sample, and light enough to be unpacked while it plays. Blocks of 5120 samples a channel stand for
/// themselves, so that playing can begin anywhere. The files are plain `.qoa`.
/// </summary>
public static class Qoa
{
    /// <summary>Samples of each channel in a block.</summary>
    public const int Block = SliceLength * SlicesPerBlock;

    const int SliceLength = 20;
    const int SlicesPerBlock = 256;
    const int FileHeader = 8;
    const int BlockHeader = 8;
    const int StateSize = 16;
    const uint Magic = 0x716f6166;

    /// <summary>
    /// 65536 / scale, rounded up, so that Divide can multiply and shift instead: scale 7 gives
    /// 9363.
    /// </summary>
    static readonly int[] divisors = [.. Scales().Select(scale => ((1 << 16) + scale - 1) / scale)];
    /// <summary>
    /// Eight steps for each scale, found at scale * 8 + code; even codes go up, odd ones down.
    /// Scale 1 gives 1, -1, 3, -3, 5, -5, 7, -7: with the default rounding to even, 2.5 and 4.5
    /// would become 2 and 4.
    /// </summary>
    static readonly int[] steps = [.. Scales().SelectMany(scale => new[] { 0.75, -0.75, 2.5, -2.5, 4.5, -4.5, 7, -7 }
        .Select(part => (int)Math.Round(scale * part, MidpointRounding.AwayFromZero)))];
    /// <summary>The code for a difference of −8 to 8 scales.</summary>
    static readonly byte[] codes = [7, 7, 7, 5, 5, 3, 3, 1, 0, 0, 2, 2, 4, 4, 6, 6, 6];

    /// <summary>
    /// Runs 1, 7, 21, 45 and so on up to 2048. Files store only the index, so other values here
    /// would make packed sounds decode wrongly.
    /// </summary>
    static IEnumerable<int> Scales() => Enumerable.Range(1, 16).Select(i => (int)Math.Round(Math.Pow(i, 2.75)));

    /// <summary>What a file holds; its first 12 bytes are enough.</summary>
    internal static (int Samples, int Channels, int Rate) ReadHeader(ReadOnlySpan<byte> file)
    {
        // The file's own header has 8 bytes; the 4 after it open the first block and hold channels
        // and rate.
        if (file.Length < FileHeader + 4 || BinaryPrimitives.ReadUInt32BigEndian(file) != Magic)
            throw new InvalidDataException("not a .qoa file");
        int samples = BinaryPrimitives.ReadInt32BigEndian(file[4..]);
        int channels = file[8];
        // A count above int.MaxValue reads as negative and is refused here too.
        if (samples <= 0 || channels is not (1 or 2))
            throw new InvalidDataException("an empty sound, or one of more than two channels");
        return (samples, channels, file[9] << 16 | file[10] << 8 | file[11]);
    }

    /// <summary>Unpacks a block, channels side by side.</summary>
    /// <returns>How many samples of each channel it has.</returns>
    internal static int ReadBlock(ReadOnlySpan<byte> file, int channels, int block, Span<short> samples)
    {
        // The size of a full block, 2072 bytes for one channel and 4136 for two. Only the last
        // block may be shorter, so a multiplication finds the start of each.
        int whole = BlockHeader + channels * (StateSize + SlicesPerBlock * 8);
        var data = file[(FileHeader + block * whole)..];
        // Capped, because callers provide room for 5120 samples a channel and no more.
        int count = Math.Min((int)BinaryPrimitives.ReadUInt16BigEndian(data[4..]), Block);
        Predictor left = new(data[BlockHeader..]);
        Predictor right = channels == 2 ? new(data[(BlockHeader + StateSize)..]) : default;
        data = data[(BlockHeader + channels * StateSize)..];
        for (int at = 0; at < count; at += SliceLength)
        {
            int length = Math.Min(SliceLength, count - at);
            ReadSlice(data, ref left, samples[(at * channels)..], channels, length);
            data = data[8..];
            if (channels == 1)
                continue;
            ReadSlice(data, ref right, samples[(at * channels + 1)..], channels, length);
            data = data[8..];
        }
        return count;
    }

    static void ReadSlice(ReadOnlySpan<byte> data, ref Predictor predictor, Span<short> samples, int stride, int length)
    {
        // The scale sits in the top 4 bits and the first code in bits 59 to 57. Each shift by 3
        // brings the next code to that same place.
        ulong slice = BinaryPrimitives.ReadUInt64BigEndian(data);
        var scaled = steps.AsSpan((int)(slice >> 60) * 8, 8);
        for (int i = 0; i < length; i++)
        {
            int step = scaled[(int)(slice >> 57) & 7];
            int sample = Math.Clamp(predictor.Guess() + step, short.MinValue, short.MaxValue);
            samples[i * stride] = (short)sample;
            // The step goes in as it was before clamping, just as in PackSlice; otherwise the
            // weights would drift apart.
            predictor.Learn(sample, step);
            slice <<= 3;
        }
    }

    /// <summary>Packs samples from −1 to 1, channels side by side.</summary>
    public static byte[] Pack(ReadOnlySpan<float> samples, int channels, int rate)
    {
        // Counts samples of each channel; a leftover that does not fill all channels is dropped.
        int count = samples.Length / channels;
        var file = new MemoryStream();
        Span<byte> word = stackalloc byte[8];
        BinaryPrimitives.WriteUInt32BigEndian(word, Magic);
        BinaryPrimitives.WriteInt32BigEndian(word[4..], count);
        file.Write(word);
        var predictors = new Predictor[channels];
        Array.Fill(predictors, Predictor.Fresh);
        var lastScale = new int[channels];
        for (int start = 0; start < count; start += Block)
        {
            int length = Math.Min(Block, count - start);
            int slices = (length + SliceLength - 1) / SliceLength;
            int size = BlockHeader + channels * (StateSize + slices * 8);
            // From the top: 8 bits of channels, 24 of rate, 16 of samples a channel, 16 of the
            // block's size in bytes.
            BinaryPrimitives.WriteUInt64BigEndian(word, (ulong)channels << 56 | (ulong)rate << 32 | (ulong)length << 16 | (uint)size);
            file.Write(word);
            // Must come before the block's slices are packed, since that moves the predictors on.
            // They are not reset between blocks.
            foreach (var predictor in predictors)
                predictor.Write(file);
            for (int at = start; at < start + length; at += SliceLength)
                for (int channel = 0; channel < channels; channel++)
                {
                    var slice = PackSlice(samples[(at * channels + channel)..], channels, Math.Min(SliceLength, start + length - at),
                        ref predictors[channel], ref lastScale[channel]);
                    BinaryPrimitives.WriteUInt64BigEndian(word, slice);
                    file.Write(word);
                }
        }
        return file.ToArray();
    }

    /// <summary>Tries every scale and keeps the one that comes nearest to the original.</summary>
    static ulong PackSlice(ReadOnlySpan<float> samples, int stride, int length, ref Predictor predictor, ref int lastScale)
    {
        ulong best = 0;
        long least = long.MaxValue;
        var kept = predictor;
        int keptScale = 0;
        for (int i = 0; i < 16; i++)
        {
            // Begins with the scale of the channel's previous slice, which also wins a tie. A good
            // early result lets the inner loop give up sooner on the others.
            int scale = (lastScale + i) & 15;
            var trial = predictor;
            ulong slice = (ulong)scale;
            long error = 0;
            for (int k = 0; k < length && error < least; k++)
            {
                int wanted = Math.Clamp((int)MathF.Round(samples[k * stride] * short.MaxValue), short.MinValue, short.MaxValue);
                int guess = trial.Guess();
                int code = codes[Math.Clamp(Divide(wanted - guess, divisors[scale]), -8, 8) + 8];
                int step = steps[scale * 8 + code];
                int got = Math.Clamp(guess + step, short.MinValue, short.MaxValue);
                error += (long)(wanted - got) * (wanted - got) + trial.Strain;
                // Learns from the rebuilt sample, not the wanted one, because the reader knows
                // only that.
                trial.Learn(got, step);
                slice = slice << 3 | (uint)code;
            }
            // A trial that was cut short ends here too, so its unfinished slice is never kept. A
            // short last slice is shifted up to where ReadSlice looks: 5 samples fill 19 bits and
            // move by 45.
            if (error >= least)
                continue;
            (least, best, kept, keptScale) = (error, slice << 3 * (SliceLength - length), trial, scale);
        }
        (predictor, lastScale) = (kept, keptScale);
        return best;
    }

    /// <summary>Rounds away from zero, so that small differences are not lost.</summary>
    static int Divide(int value, int divisor)
    {
        // With scale 7, a value of 3 gives (28089 + 32768) >> 16 = 0, and the signs then make it
        // 1. Only a value of 0 stays 0.
        int n = (value * divisor + (1 << 15)) >> 16;
        return n + Math.Sign(value) - Math.Sign(n);
    }

    /// <summary>Guesses the next sample from the last four and learns from every miss.</summary>
    struct Predictor
    {
        int past0, past1, past2, past3;
        int weight0, weight1, weight2, weight3;

        /// <summary>
        /// Goes on in a straight line, twice the newest sample minus the one before: 100, 110 leads
        /// to 120.
        /// </summary>
        internal static Predictor Fresh => new() { weight2 = -(1 << 13), weight3 = 1 << 14 };

        internal Predictor(ReadOnlySpan<byte> data)
        {
            past0 = BinaryPrimitives.ReadInt16BigEndian(data);
            past1 = BinaryPrimitives.ReadInt16BigEndian(data[2..]);
            past2 = BinaryPrimitives.ReadInt16BigEndian(data[4..]);
            past3 = BinaryPrimitives.ReadInt16BigEndian(data[6..]);
            weight0 = BinaryPrimitives.ReadInt16BigEndian(data[8..]);
            weight1 = BinaryPrimitives.ReadInt16BigEndian(data[10..]);
            weight2 = BinaryPrimitives.ReadInt16BigEndian(data[12..]);
            weight3 = BinaryPrimitives.ReadInt16BigEndian(data[14..]);
        }

        /// <summary>Weights that grow too large would not fit into a block's header: a slice that leads there counts as worse.</summary>
        internal readonly long Strain
        {
            get
            {
                // A single weight of 24576 is the first to cost anything: 2304 - 2303 = 1,
                // squared. Fresh weights come to 1280 and cost nothing.
                long over = ((weight0 * weight0 + weight1 * weight1 + weight2 * weight2 + weight3 * weight3) >> 18) - 0x8ff;
                return over > 0 ? over * over : 0;
            }
        }

        /// <summary>
        /// Weights are fixed-point numbers in which 8192 means 1; past3 is the newest sample.
        /// </summary>
        internal readonly int Guess() => (past0 * weight0 + past1 * weight1 + past2 * weight2 + past3 * weight3) >> 13;

        internal void Learn(int sample, int step)
        {
            // The shift rounds down, so a step of 7 changes nothing but -7 changes the weights by
            // 1. The weights must be adjusted before the past moves on, as they answer for the
            // samples behind this guess.
            int change = step >> 4;
            weight0 += past0 < 0 ? -change : change;
            weight1 += past1 < 0 ? -change : change;
            weight2 += past2 < 0 ? -change : change;
            weight3 += past3 < 0 ? -change : change;
            (past0, past1, past2, past3) = (past1, past2, past3, sample);
        }

        internal readonly void Write(Stream file)
        {
            Span<byte> data = stackalloc byte[StateSize];
            int at = 0;
            // The order must match the constructor's. Past samples fit into 16 bits because they
            // were clamped.
            foreach (int value in (ReadOnlySpan<int>)[past0, past1, past2, past3, weight0, weight1, weight2, weight3])
            {
                BinaryPrimitives.WriteInt16BigEndian(data[at..], (short)value);
                at += 2;
            }
            file.Write(data);
        }
    }
}
